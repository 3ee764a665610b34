/*
 * Shows and edits the lists that tie a contract to other contracts, colleagues and partners. In
 * the three editable sections a `FindField` adds an entry, and the rows below it take one out or
 * change it. Each edit builds a new array from the one in the store and writes it back whole,
 * through `setLinks` for linked contracts and `editor.set` for the other two. The search field and
 * the rows use the same key function, so both agree on what counts as the same entry. Terminations
 * are only listed.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { ModalCustomAction } from '@/components/dialogs/ModalCustomAction'
import { ItemContractLinked } from '@/components/documents/ItemContractLinked'
import { TerminationItem } from '@/components/documents/TerminationItem'
import { FindField } from '@/components/forms/FindField'
import { ExternalShareSelectedItem, partnerLabel } from '@/components/identity/ExternalShareSelectedItem'
import { InternalForwardSelectedItem } from '@/components/identity/InternalForwardSelectedItem'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import {
  findLinks,
  findPartners,
  findTargets,
  linkLabel,
  setLinks,
  targetKey,
  targetLabel,
} from '@/stores/contractEditor/related'
import type { ForwardTarget, Link, SharePartner } from '@/stores/contractEditor/types'

/**
 * Turns the id into text, which serves both as the React key and as the key that `FindField` asks
 * for.
 */
const keyOfLink = ({ id }: Link) => String(id)

/** Contracts that this one belongs to. */
export const LinkedContracts = observer(() => {
  const { editContractStrore: editor } = useStore()
  // Both edits start from this array: choosing adds the link at the end, and removing keeps each
  // link with another id, so the order of the rest does not change.
  const links = editor.selectedLinkedContract
  return (
    <>
      <FindField
        placeholder={translate('editContract.enterContractOrDocument')}
        find={findLinks}
        chosen={links}
        onChoose={(link) => setLinks(editor, [...links, link])}
        keyOf={keyOfLink}
        labelOf={linkLabel}
        testID="find-link"
      >
        {(link) => <Text text={linkLabel(link)} style={texts.message} />}
      </FindField>
      {links.map((link) => (
        <ItemContractLinked
          key={keyOfLink(link)}
          item={link}
          onRemove={() =>
            setLinks(
              editor,
              links.filter(({ id }) => id !== link.id),
            )
          }
        />
      ))}
    </>
  )
})

/** The documents that end the contract, or the contract that this one ends. */
export const Terminations = observer(() =>
  useStore().editContractStrore.contractTerminations.map((item) => <TerminationItem key={item.id} item={item} />),
)

/**
 * Name and e-mail are given only while the representative is active. Otherwise a translated notice
 * takes their place, even if a name is known.
 */
const representativeOf = (it: ForwardTarget) =>
  it.representativeIsActive ? joined(it.name, it.email) : translate('forwardContract.noRepresentativeContract')

/**
 * One entry among the search results. The line about the representative is for departments only,
 * while the position shows for any target that has one.
 */
const Target = ({ target }: { target: ForwardTarget }) => (
  <>
    <Text text={targetLabel(target)} style={texts.message} />
    {target.type === 'DEPARTMENT' && <Text text={representativeOf(target)} style={styles.detail} />}
    {!!target.userPosition && <Text text={target.userPosition} style={styles.detail} />}
  </>
)

/** Colleagues and departments that get the contract once it is signed. */
export const ForwardTargets = observer(() => {
  const { editContractStrore: editor } = useStore()
  // Entries are told apart by `targetKey`, in the search, in the rows and on removal alike.
  // Removing by another property could take out more or less than the row that was tapped.
  const targets = editor.selectedInternalForward
  // Replaces the whole list in the store, so callers pass the complete new one.
  const set = (selectedInternalForward: ForwardTarget[]) => editor.set({ selectedInternalForward })
  return (
    <>
      <FindField
        placeholder={translate('editContract.enterUserOrDepartment')}
        find={findTargets}
        chosen={targets}
        onChoose={(target) => set([...targets, target])}
        keyOf={targetKey}
        labelOf={targetLabel}
        testID="find-target"
      >
        {(target) => <Target target={target} />}
      </FindField>
      {targets.map((target) => (
        <InternalForwardSelectedItem
          key={targetKey(target)}
          item={target}
          onRemove={() => set(targets.filter((it) => targetKey(it) !== targetKey(target)))}
        />
      ))}
    </>
  )
})

/**
 * Used for the search and the rows; `change` below compares the bare ids instead.
 */
const keyOfPartner = ({ id }: SharePartner) => String(id)

/** Partners who may see the contract, and how much of it. */
export const SharePartners = observer(() => {
  const { editContractStrore: editor } = useStore()
  // The partner whose actions are open. It also works the dialog: a value shows it, undefined
  // hides it, and there is no separate flag to keep in step.
  const [target, setTarget] = useState<SharePartner>()
  const partners = editor.selectedExternalShare
  const set = (selectedExternalShare: SharePartner[]) => editor.set({ selectedExternalShare })
  // Edits or removes the partner whose actions are open, depending on the list that `edit`
  // returns. One changed copy replaces the partner in its place, and an empty list drops it.
  const change = (edit: (partner: SharePartner) => SharePartner[]) => {
    // With partners 4, 7 and 9 and target 7, `edit` returning [] leaves 4 and 9, while a copy with
    // a new permission gives 4, the changed 7 and 9. The others pass through as they are.
    set(partners.flatMap((it) => (it.id === target?.id ? edit(it) : [it])))
    // Closes the dialog after either action, as its target may no longer be in the list.
    setTarget(undefined)
  }
  return (
    <>
      <FindField
        placeholder={translate('editContract.enterCompanyInfo')}
        find={findPartners}
        chosen={partners}
        onChoose={(partner) => set([...partners, partner])}
        keyOf={keyOfPartner}
        labelOf={partnerLabel}
        testID="find-partner"
      >
        {(partner) => <Text text={partnerLabel(partner)} style={texts.message} />}
      </FindField>
      {partners.map((partner) => (
        <ExternalShareSelectedItem key={keyOfPartner(partner)} item={partner} onPress={() => setTarget(partner)} />
      ))}
      <ModalCustomAction
        name={target ? partnerLabel(target) : ''}
        visible={!!target}
        selected={target?.permission}
        onClose={() => setTarget(undefined)}
        onSelect={(permission) => change((partner) => [{ ...partner, permission }])}
        onDelete={() => change(() => [])}
      />
    </>
  )
})

const styles = StyleSheet.create({
  detail: { ...texts.detail, fontStyle: 'italic' },
})
