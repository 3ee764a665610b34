/*
 * Draws the groups of signing methods kept in the stepOne store as collapsible sections with one
 * row per method, and below them the button that leads to adding a method. The list keeps no
 * choice of its own: a row writes the choice into stepOne, and this observer then draws again with
 * the new isChosen and open sections. Which row is marked comes from stepOne.index, while which
 * section stands open comes from the kind of the latest method. The notice for an empty list waits
 * until stepOne has stopped loading, so it doesn't flash up before the groups arrive.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { useDrawnRows } from '@/components/layout/RevealingScroll'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { SigningMethodRow } from '@/screens/signing/SigningMethodRow'
import { IN_RESERVE } from '@/stores/signing/method/methods'

/** Needed to add a method, except on the way to a signature by a certificate. */
const MAY_ADD_METHODS = 1

type Props = {
  /**
   * Group kinds to keep; left out, every group is shown. An empty array is not the same as none:
   * it hides all groups, yet still shows the button for adding a method without asking for the
   * permission.
   */
  kinds?: readonly number[]
  /** Says that there is none. */
  emptyTx?: string
}

/** The user's means of signing, all or those of some kinds, and the way to a further one. */
export const SigningMethodList = observer(({ kinds, emptyTx = 'stepTwo.youDoNotHaveMethod' }: Props) => {
  const { text } = useEdition()
  const { loginStore } = useStore()
  const { stepOne } = useStores()
  const { lastestSigningMethod: latest } = stepOne
  const shownGroups = stepOne.shownGroups.filter(({ kind }) => !kinds || kinds.includes(kind))
  const navigation = useNavigation()
  // A limit for each section, not for the whole list: with 10 drawn rows, three groups of 25
  // methods draw 30 rows at most. The rest follow as the number grows.
  const drawnRows = useDrawnRows()
  /** Nothing that this step offers to everybody was chosen for the user, so they see at once what there is. */
  const offered = kinds ? shownGroups.filter(({ kind }) => !IN_RESERVE.includes(kind)) : shownGroups
  // True also when there is no latest method, because no kind equals undefined, and when nothing
  // is offered, because every holds for an empty array. With kinds given and a latest method of a
  // reserve kind, that kind is not among the offered ones, so all sections open.
  const isUndecided = offered.every(({ kind }) => kind !== latest?.typeCertificate)
  return (
    <View style={styles.list}>
      <Text tx="stepOne.stepTwoConfirmation" style={texts.title} accessibilityRole="header" />
      {!shownGroups.length && !stepOne.isLoadingSign && (
        <View style={styles.empty}>
          <Image source={Pictures.no_method} resizeMode="contain" style={styles.emptyPicture} />
          <Text tx={emptyTx} style={texts.empty} />
        </View>
      )}
      {shownGroups.map(({ kind, titleKey, methods, isLocked }) => {
        // As part of the key, a change of this value mounts the section anew. If the latest method
        // moves from kind 2 to kind 3, the keys "2 true" and "3 false" become "2 false" and "3
        // true", while a third section keeps its key and whatever the user has folded.
        const isOpen = isUndecided || kind === latest?.typeCertificate
        return (
          <CollapsibleSection
            // Opens, and closes, with another choice that was made for the user.
            key={`${kind} ${isOpen}`}
            title={text(titleKey)}
            openAtStart={isOpen}
            style={styles.group}
            testID={`methods-${kind}`}
          >
            <View style={styles.methods}>
              {isLocked && <Text tx="stepOne.amountEkyc" style={styles.warning} />}
              {methods.slice(0, drawnRows).map((method) => (
                <SigningMethodRow
                  key={method.idDetail}
                  method={method}
                  isChosen={method.idDetail === stepOne.index}
                  isLocked={isLocked}
                />
              ))}
            </View>
          </CollapsibleSection>
        )
      })}
      {(kinds || loginStore.permissions.includes(MAY_ADD_METHODS)) && (
        <TouchableOpacity
          style={styles.add}
          onPress={() => navigation.navigate('AddNewSignature')}
          accessibilityRole="button"
        >
          <HitArea />
          <Image source={Pictures.icAdd} tintColor={AppColors.primaryColor} style={perfectSize(16, 16)} />
          <Text tx="stepOne.addNewMethod" style={styles.addText} />
        </TouchableOpacity>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  list: { gap: verticalScale(12) },
  empty: { alignItems: 'center', gap: verticalScale(12), paddingVertical: verticalScale(16) },
  emptyPicture: { width: horizontalScale(174), aspectRatio: 1.45 },
  group: { borderRadius: horizontalScale(12), backgroundColor: AppColors.color_FFFFFF },
  methods: { gap: verticalScale(12), padding: horizontalScale(12), paddingTop: 0 },
  warning: { ...texts.message, color: AppColors.color_D14343 },
  add: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, minHeight: verticalScale(32) },
  addText: { ...texts.heading, color: AppColors.textRed },
})
