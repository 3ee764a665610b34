/*
 * Draws the place for one picture or PDF with buttons to upload, photograph and delete. It holds
 * no file itself: `content` and `fileName` come in as props, and the callbacks tell the owner what
 * to change. The only state kept here is whether the sheet that asks for camera or library is
 * open.
 */
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { isPdfFile } from '@/core/fileTypes'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { ContractMenuBottomSheet } from '@/screens/contractList/ContractMenuBottomSheet'
import type { PicturePlace, PictureSource } from '@/stores/customers/pictures'

/**
 * `kind`, `hint` and `sources` come from `PicturePlace`; the rest is what the form knows about the
 * place at the moment.
 */
type Props = PicturePlace & {
  label: string
  asterisk?: boolean
  /**
   * Decides how filled content is drawn: a PDF name gives the PDF icon, any other name has
   * `content` drawn as an image. It must therefore belong to the same file as `content`.
   */
  fileName: string
  /** The picture or PDF file as a data address; "" for none. */
  content: string
  /**
   * Gets only the source. Fetching the file and putting it into `content` is up to the owner.
   */
  onPick: (source: PictureSource) => void
  /** Without it the picture is only shown as it is. */
  onView?: () => void
  /**
   * Can be called only while there is content, as the delete button is not drawn for an empty
   * place.
   */
  onDelete: () => void
}

/** The place of one picture: what it holds, and the ways to fill and empty it. */
export const PictureTile = ({ kind, hint, sources, label, asterisk, fileName, content, onPick, ...actions }: Props) => {
  // Set only by the camera button, and only when there is more than one source left to choose
  // from.
  const [isAsking, setAsking] = useState(false)
  // Order matters: the upload button takes the first source, the camera button the rest. With
  // three sources two are left, so the sheet opens; with two, the one left is used at once. There
  // must be at least two, as the camera button hands over `others[0]`. The sheet names 'camera'
  // and 'library' itself, so a longer list should have these after the first.
  const [usual, ...others] = sources
  return (
    <View style={styles.tile} testID={`picture-${kind}`}>
      <Text style={texts.heading}>
        {label}
        {asterisk && <RequiredMark />}
      </Text>
      <View style={styles.frame}>
        <TouchableOpacity
          style={styles.preview}
          onPress={actions.onView}
          disabled={!content || !actions.onView}
          accessibilityRole={content ? (actions.onView ? 'imagebutton' : 'image') : undefined}
          accessibilityLabel={content ? label : undefined}
          testID={content ? 'view-picture' : undefined}
        >
          {!content ? (
            <>
              <Image source={Pictures.image_default} resizeMode="contain" style={perfectSize(36, 36)} />
              <Text text={hint} style={styles.hint} />
            </>
          ) : isPdfFile(fileName) ? (
            <Image source={Pictures.icon_pdf} resizeMode="contain" style={perfectSize(64, 64)} />
          ) : (
            <Image source={{ uri: content }} resizeMode="contain" style={StyleSheet.absoluteFill} />
          )}
        </TouchableOpacity>
        <View style={styles.actions}>
          <Action
            icon={Pictures.uploadEditCustomer}
            tx="addCustomer.uploadFile"
            {...{ label }}
            onPress={() => onPick(usual)}
            testID="upload"
          />
          <Action
            icon={Pictures.icon_camera}
            tx="addCustomer.takeAPhoto"
            {...{ label }}
            onPress={() => (others.length > 1 ? setAsking(true) : onPick(others[0]))}
            testID="camera"
          />
          {!!content && (
            <Action
              icon={Icons.TRASH}
              tx="listCustomerMenu.delete"
              {...{ label }}
              onPress={actions.onDelete}
              testID="delete"
            />
          )}
        </View>
      </View>
      <ContractMenuBottomSheet
        isVisible={isAsking}
        onClose={() => setAsking(false)}
        menuItems={[
          { labelTx: 'addCustomer.takeAPhoto', icon: Pictures.icon_camera, onPress: () => onPick('camera') },
          { labelTx: 'addCustomer.selectPhoto', icon: Pictures.imageFill, onPress: () => onPick('library') },
        ]}
      />
    </View>
  )
}

/**
 * The test ids are the same in every tile, so a test has to look within `picture-` and the kind
 * first.
 */
type ActionProps = { icon: typeof Icons.TRASH; tx: string; label: string; onPress: () => void; testID: string }

/**
 * The spoken label joins the action with the picture's own label, so that the same buttons of
 * several tiles can be told apart by a screen reader.
 */
const Action = ({ icon, tx, label, ...button }: ActionProps) => (
  <IconButton
    icon={icon}
    tintColor={AppColors.primaryColor}
    iconStyle={perfectSize(22, 22)}
    label={`${translate(tx)}: ${label}`}
    style={styles.action}
    {...button}
  />
)

/**
 * `overflow` clips the picture, which fills the preview absolutely, to the rounded corners. `flex:
 * 1` shares the row evenly: two buttons take half each, and three take a third once delete
 * appears.
 */
const styles = StyleSheet.create({
  tile: { gap: verticalScale(8) },
  frame: { borderWidth: 1, borderStyle: 'dashed', borderRadius: 12, borderColor: AppColors.color_BBBEC5 },
  preview: {
    height: verticalScale(130),
    margin: horizontalScale(8),
    gap: verticalScale(8),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: AppColors.color_F7F8FA,
  },
  hint: { ...texts.detail, paddingHorizontal: horizontalScale(16), textAlign: 'center' },
  actions: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: AppColors.color_F0F1F2 },
  action: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
