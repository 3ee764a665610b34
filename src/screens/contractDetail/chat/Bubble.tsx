/*
 * Draws a comment of the contract chat, with its quote, files, text with links and time, and opens
 * a small menu for it on a long press. The press measures the bubble on the screen, and the place
 * found becomes the state that shows the menu. The menu then draws the same content again at that
 * place, above a dimmed screen, with entries to reply and, when there is text, to copy. Without a
 * reply handler there is no long press and so no menu.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState, type ReactNode } from 'react'
import { Image, Pressable, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import type { Id } from '@/core/api/endpoints'
import { AppColors, FontText } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, screenHeight, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { copyText } from '@/platform/clipboard'
import { findPlace, type Place } from '@/platform/findPlace'
import { openUrl } from '@/platform/links'
import { Overlay } from '@/platform/Overlay'
import { ChatAttachment } from '@/screens/contractDetail/chat/ChatAttachment'
import { quoteOf, withLinks } from '@/screens/contractDetail/chat/quote'
import type { Comment } from '@/stores/contractDetail/types'

type Props = {
  item: Comment
  /**
   * Set for a short time after a quote of this comment was pressed.
   */
  isHighlighted: boolean
  /** Without it the chat is only read. */
  onReply?: (comment: Comment) => void
  /**
   * Gets the id of the quoted comment, not of the one that holds the quote.
   */
  onPressQuote: (id: Id) => void
}

/** One comment: the user's own at the right, those of others at the left. */
export const Bubble = observer(({ item, isHighlighted, onReply, onPressQuote }: Props) => {
  const isOwn = item.userId === useStore().loginStore.userId
  // Needed to measure the bubble, since the menu is drawn in an overlay and must be told where the
  // bubble stands.
  const bubble = useRef<View>(null)
  // Undefined while the menu is closed; a place both opens it and positions it.
  const [menuAt, setMenuAt] = useState<Place>()
  const openMenu = () => findPlace(bubble.current, setMenuAt)
  // Undefined in a chat that is only read. The same handler goes to the quote and the files too,
  // because an inner Pressable takes the touch and the bubble around it would not notice the long
  // press.
  const longPress = onReply && openMenu
  // One element used twice, in the list and in the menu. Each use is mounted on its own, so a file
  // preview in the menu starts with its own state and its own load.
  const content = <BubbleContent item={item} isOwn={isOwn} onLongPress={longPress} onPressQuote={onPressQuote} />
  // Holds what the bubble and its lifted copy share. The side and its maxWidth of 90% stay out:
  // the copy sits in a box of the measured width, and 90% of that would wrap the text differently.
  const look = [styles.bubble, isOwn ? styles.own : styles.other]
  return (
    <>
      <Pressable
        ref={bubble}
        onLongPress={longPress}
        style={[look, isOwn ? styles.right : styles.left, isHighlighted && styles.highlighted]}
        testID="comment"
      >
        {content}
      </Pressable>
      {menuAt && onReply && (
        <CommentMenu
          place={menuAt}
          onClose={() => setMenuAt(undefined)}
          onReply={() => onReply(item)}
          onCopy={item.content ? () => void copyText(item.content) : undefined}
        >
          <View style={look}>{content}</View>
        </CommentMenu>
      )}
    </>
  )
})

type ContentProps = {
  item: Comment
  isOwn: boolean
  onLongPress?: () => void
  onPressQuote: (id: Id) => void
}

const BubbleContent = ({ item, isOwn, onLongPress, onPressQuote }: ContentProps) => {
  const { parent, attachments, content, createTime, nameDisplay } = item
  // False for the comments of others, which a style list ignores, so each text keeps its own
  // colour there.
  const ink = isOwn && styles.ownInk
  return (
    <>
      {parent && (
        <Pressable style={styles.quote} onPress={() => onPressQuote(parent.id)} onLongPress={onLongPress}>
          <Text text={parent.nameDisplay} style={[styles.sender, ink]} />
          <Text text={quoteOf(parent)} numberOfLines={1} style={[styles.small, ink]} />
        </Pressable>
      )}
      {!isOwn && <Text text={nameDisplay} style={styles.sender} />}
      {attachments?.map((file) => (
        <ChatAttachment key={file.filePath} file={file} isOwn={isOwn} onLongPress={onLongPress} />
      ))}
      {!!content && (
        <Text style={[styles.text, ink]}>
          {withLinks(content).map(({ text, url }, i) => (
            <Text
              key={i}
              text={text}
              {...(url && { style: styles.link, onPress: () => void openUrl(url), accessibilityRole: 'link' })}
            />
          ))}
        </Text>
      )}
      <Text text={formatDate(createTime, 'HH:mm DD/MM/YYYY')} style={[styles.small, styles.time, ink]} />
    </>
  )
}

type MenuProps = {
  place: Place
  onClose: () => void
  onReply: () => void
  /**
   * Left out for a comment without text, and then the entry is not shown.
   */
  onCopy?: () => void
  children: ReactNode
}

/**
 * Used for the height of the entries and for the room kept below a comment, so both change
 * together.
 */
const MENU_HEIGHT = 84
/**
 * Space between the lifted comment and its menu. On a screen 800 high, a comment at 700 with
 * height 60 moves up to 800 - 60 - 8 - 84 = 648, and its menu stands at 716, ending at the edge. A
 * comment 900 high would get -192, so it starts at 0, and its menu stays at 716, over the comment.
 */
const GAP = 8

/** Lifts a comment above the screen, with what can be done with it. */
const CommentMenu = ({ place: { x, y, width, height }, onClose, onReply, onCopy, children }: MenuProps) => {
  // Closes the menu before the action runs, so the overlay is already on its way out whatever the
  // action does.
  const choose = (run: () => void) => () => {
    onClose()
    run()
  }
  // The menu of a low comment would be cut off by the edge of the screen.
  const top = Math.max(0, Math.min(y, screenHeight - height - GAP - MENU_HEIGHT))
  return (
    <Overlay visible fade onBack={onClose} testID="comment-menu">
      <Pressable style={styles.dimmed} onPress={onClose} accessible={false} />
      <View style={{ position: 'absolute', left: x, top, width }} pointerEvents="none">
        {children}
      </View>
      <View style={[styles.menu, { left: x, top: Math.min(top + height + GAP, screenHeight - MENU_HEIGHT) }]}>
        <MenuEntry tx="common.reply" icon={Pictures.reply} onPress={choose(onReply)} />
        {onCopy && <MenuEntry tx="common.copy" icon={Pictures.copy} onPress={choose(onCopy)} />}
      </View>
    </Overlay>
  )
}

const MenuEntry = ({ tx, icon, onPress }: { tx: string; icon: ImageSourcePropType; onPress: () => void }) => (
  <TouchableOpacity style={styles.entry} onPress={onPress} accessibilityRole="button">
    <Image source={icon} tintColor={AppColors.color_2D3036} style={perfectSize(22, 22)} />
    <Text tx={tx} style={styles.small} />
  </TouchableOpacity>
)

const OWN = '#E6002D'
const OTHER = '#F5F5F5'

/**
 * The border is 3 wide in both looks and a highlight changes its colour alone, so nothing moves
 * when it comes and goes. For the comments of others the border has the colour of the background
 * and can't be seen until then.
 */
const styles = StyleSheet.create({
  bubble: { minWidth: 80, padding: horizontalScale(8), borderWidth: 3, borderRadius: 12, gap: verticalScale(4) },
  own: { borderBottomRightRadius: 0, borderColor: AppColors.primaryColor, backgroundColor: OWN },
  other: { borderTopLeftRadius: 0, borderColor: OTHER, backgroundColor: OTHER },
  right: { maxWidth: '90%', alignSelf: 'flex-end' },
  left: { maxWidth: '90%', alignSelf: 'flex-start' },
  highlighted: { borderColor: AppColors.borderInput_normal_6D7073 },
  ownInk: { color: AppColors.color_FFFFFF },
  quote: { paddingLeft: horizontalScale(8), borderLeftWidth: 2, borderLeftColor: AppColors.color_BBBEC5 },
  sender: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(16),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.textSoft,
  },
  small: { ...texts.detail, color: AppColors.textSoft },
  text: { ...texts.body, color: AppColors.black },
  link: { textDecorationLine: 'underline' },
  time: { alignSelf: 'flex-end', fontFamily: FontText.ROBOTO_REGULAR_ITALIC },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  menu: {
    position: 'absolute',
    flexDirection: 'row',
    paddingHorizontal: 3,
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  entry: { width: 76, height: MENU_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: 6 },
})
