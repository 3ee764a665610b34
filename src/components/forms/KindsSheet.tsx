/*
 * Offers a few kinds as checkboxes in a sheet at the bottom, with one more entry for all of them.
 * Ticks change a draft inside the sheet, and only the apply button hands it to the owner;
 * cancelling or closing drops it. An empty draft is how "all" is expressed throughout, in what
 * comes in, in the checkbox and in what is applied.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'

type Props<K> = {
  title: string
  /** The entry that stands for every kind. */
  allLabel: string
  /**
   * The order here is the order of the rows; `kind` serves as both the value and the React key, so
   * it must not repeat.
   */
  kinds: readonly { kind: K; label: string }[]
  /** None stands for all of them. */
  chosen: readonly K[]
  /**
   * An empty array means no restriction to certain kinds, not that nothing was chosen.
   */
  onApply: (chosen: K[]) => void
  onClose: () => void
}

/** Chooses several of a few kinds. It is there while its owner draws it. */
export const KindsSheet = <K extends string | number>({
  title,
  allLabel,
  kinds,
  onApply,
  onClose,
  ...props
}: Props<K>) => {
  // Taken from the props at mount only, so the owner must unmount the sheet between uses for it to
  // start from the current choice.
  const [chosen, setChosen] = useState<readonly K[]>(props.chosen)
  // Builds a new array each time and leaves the owner's alone. Kinds stand in the order they were
  // ticked: from [1, 2], unticking 1 gives [2] and ticking it again gives [2, 1]. Unticking the
  // last one leaves [], which ticks the entry for all.
  const toggle = (kind: K) => setChosen(chosen.includes(kind) ? chosen.filter((it) => it !== kind) : [...chosen, kind])
  // A plain function that returns an element, not a component: defined as a component inside this
  // one, it would be a new type on each render and its rows would be mounted anew.
  const row = (key: K | 'all', label: string, isChecked: boolean, onPress: () => void) => (
    <CommonCheckBox
      key={key}
      label={label}
      isChecked={isChecked}
      onPress={onPress}
      containerStyle={styles.row}
      labelStyle={styles.label}
    />
  )
  return (
    <Dialog isVisible place="bottom" onBackdropPress={onClose} onBackButtonPress={onClose} testID="kinds-sheet">
      <DialogHeader title={title} onClose={onClose} />
      <View style={styles.rows}>
        {row('all', allLabel, !chosen.length, () => setChosen([]))}
        {kinds.map(({ kind, label }) => row(kind, label, chosen.includes(kind), () => toggle(kind)))}
      </View>
      <DialogFooter>
        <OutlinedButton label={translate('shortenFunc.cancel2')} onPressed={onClose} testID="cancel-kinds" />
        <FilledButton
          label={translate('shortenFunc.apply')}
          onPressed={() => {
            // Asks the owner to close first, then passes a copy of the draft, as `onApply` expects
            // an array it may change while the draft is readonly.
            onClose()
            onApply([...chosen])
          }}
          testID="apply-kinds"
        />
      </DialogFooter>
    </Dialog>
  )
}

const styles = StyleSheet.create({
  rows: { marginTop: verticalScale(8) },
  row: {
    minHeight: verticalScale(48),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.color_D1D3D8,
  },
  label: texts.body,
})
