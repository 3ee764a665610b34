/*
 * Lists the parties of the contract as expandable cards, each headed by the party's name and
 * progress word. PartyBody fills a card: it looks up the party's approvers, lets partyView choose
 * a kind of view, and renders the component for that kind. The choice depends on the viewer too,
 * through the account type in the login store and the viewer's own ids in the detail store.
 */
import { observer } from 'mobx-react-lite'
import { ExpandableCard } from '@/components/layout/ExpandableCard'
import { PersonHeader } from '@/components/layout/PersonHeader'
import { ContractUserRole } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { Note } from '@/screens/contractDetail/sections/Note'
import { PartyContact, PartyDetails } from '@/screens/contractDetail/sections/PartyDetails'
import { PersonDetails } from '@/screens/contractDetail/sections/PersonDetails'
import { approverWord, partyView, partyWord, signerWord } from '@/screens/contractDetail/sections/progress'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import type { ApproverGroup, FlowUser, Party } from '@/stores/contractDetail/types'

const { SIGN, APPROVE } = ContractUserRole

/** How far each party of the contract has come. */
export const ProgressSection = observer(() => {
  const detail = useStore().detailContractStore
  return (
    <Rows items={detail.enterpriseSign} keyOf={(party) => party.enterpriseId}>
      {(party) => (
        <ExpandableCard
          header={
            <PersonHeader
              name={party.enterpriseName}
              showAvatar={false}
              statusText={translate(partyWord(detail.contract.status, party, detail))}
            />
          }
        >
          <PartyBody party={party} />
        </ExpandableCard>
      )}
    </Rows>
  )
})

const approversOf = (groups: (ApproverGroup | FlowUser)[], { contractEnterpriseId }: Party) => {
  // Groups are matched by contractEnterpriseId, not by the enterpriseId used for signers. The list
  // may also hold plain FlowUser entries, so 'data' in group narrows the type first; without a
  // match or without data the result is an empty list.
  const group = groups.find((it) => it.id === contractEnterpriseId)
  return (group && 'data' in group && group.data) || []
}

/**
 * An observer of its own, since its store reads happen in its own render and not in that of
 * ProgressSection.
 */
const PartyBody = observer(({ party }: { party: Party }) => {
  const { detailContractStore: detail, loginStore } = useStore()
  const approvers = approversOf(detail.listUserSignAll, party)
  // The detail store itself is passed as own, so it must keep carrying enterpriseSignIdInFlow and
  // enterpriseIdLogin.
  const view = partyView(party, { enterpriseType: loginStore.enterpriseType, own: detail, approvers })
  switch (view.kind) {
    case 'signers':
      // listUserSign is one flat list, so it is narrowed to this party and to the roles SIGN and
      // APPROVE; people in other roles get no card.
      return detail.listUserSign
        .filter(({ enterpriseSignId, role }) => enterpriseSignId === party.enterpriseId && isInFlow(role))
        .map((signer, i) => (
          <PersonDetails key={i} person={signer} party={party} statusTx={signerWord(detail.contract.status, signer)} />
        ))
    case 'approvers':
      return approvers.map((approver, i) => (
        <PersonDetails key={i} person={approver} party={party} statusTx={approverWord(approver)} isApprover />
      ))
    case 'contact':
      return <PartyContact party={party} />
    case 'flowSetup':
      return <Note tx="detailContract.wait_setup_flow" />
    case 'party':
      return <PartyDetails party={party} byLink={view.byLink} showsLink={view.showsLink} />
    // Reached for the kind 'nothing', for example when a viewer without an attested account opens
    // a party that has signed by link and has no approvers: the card stays empty.
    default:
      return null
  }
})

const isInFlow = (role?: number) => role === SIGN || role === APPROVE
