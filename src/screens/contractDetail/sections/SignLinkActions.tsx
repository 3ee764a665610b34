/*
 * Offers two buttons, one to copy a signing link and one to open it in the browser. hasSignLink
 * decides first whether anything is rendered, from the contract's status, the party, the viewer
 * and the optional approver. Both buttons then pass the same contract id, party and approver to
 * the signLinks functions, so they act on the same link.
 */
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { hasSignLink, isApprovingByLink } from '@/screens/contractDetail/sections/progress'
import { copySignLink, openSignLink } from '@/stores/contractDetail/signLinks'
import type { FlowUser, Party } from '@/stores/contractDetail/types'

type Props = {
  /**
   * Its status must be WAITING for a link to show, also when the link is meant for an approver.
   */
  party: Party
  /** The link is for this approver of the party. */
  approver?: FlowUser
}

/** Lets whoever made the contract pass on the link by which a party signs without an account. */
export const SignLinkActions = observer(({ party, approver }: Props) => {
  // The status that permits the link comes from contract, while the id the link is made with comes
  // from contractInfo.
  const { contract, contractInfo, isUserCreateContract } = useStore().detailContractStore
  // With an approver given, the party's isSignNoLogin is not consulted: the approver must have the
  // role SIGN, or role 7 with status 2. The return has to stay below useStore, as hooks must run
  // on every render.
  if (!hasSignLink(contract.status, party, isUserCreateContract, approver)) return null
  // Only changes the label. An approver with role 7 and status 2 reads signApprove, while one with
  // the role SIGN passes the check above but keeps the signLink label.
  const isApproval = !!approver && isApprovingByLink(approver)
  return (
    <View style={styles.row} testID="sign-link">
      <Text tx={isApproval ? 'detailContract.signApprove' : 'detailContract.signLink'} style={styles.label} />
      <View style={styles.buttons}>
        <LinkButton
          tx="detailContract.signLinkCopy"
          icon={Pictures.copy}
          onPress={() => void copySignLink(contractInfo.id, party, approver)}
        />
        <LinkButton
          tx="detailContract.openInBrowser"
          icon={Pictures.open_browser}
          onPress={() => void openSignLink(contractInfo.id, party, approver)}
        />
      </View>
    </View>
  )
})

const LinkButton = ({ tx, icon, onPress }: { tx: string; icon: ImageSourcePropType; onPress: () => void }) => (
  <TouchableOpacity style={styles.button} onPress={onPress} accessibilityRole="button">
    <Image source={icon} tintColor={AppColors.primaryColor} style={perfectSize(16, 16)} />
    <Text tx={tx} style={styles.buttonText} />
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(12), paddingVertical: verticalScale(2) },
  label: {
    ...texts.body,
    width: horizontalScale(112),
    paddingVertical: verticalScale(12),
    color: AppColors.textQuiet,
  },
  buttons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: horizontalScale(12) },
  button: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6), paddingVertical: verticalScale(12) },
  buttonText: { ...texts.heading, color: AppColors.textRed },
})
