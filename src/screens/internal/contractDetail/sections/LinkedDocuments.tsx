/*
 * Draws one pressable row for each related document: a grey PDF picture, the code and name joined
 * into one text, and a chevron. Nothing is opened here: a press hands the document back through
 * `onOpen`, and the caller decides what follows. Rows are keyed by `id`, which therefore has to be
 * unique within the list.
 */
import { Image, StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { joined } from '@/core/text'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import type { RelatedDocument } from '@/stores/internal/contractDetail/types'

/**
 * `onOpen` gets the very object out of `documents`, not just its id.
 */
type Props = { documents: RelatedDocument[]; onOpen: (document: RelatedDocument) => void }

/** Documents that the open one has to do with. A tap opens their files. */
export const LinkedDocuments = ({ documents, onOpen }: Props) => (
  <Rows items={documents} keyOf={({ id }) => id}>
    {(document) => (
      <TouchableOpacity
        style={styles.row}
        onPress={() => onOpen(document)}
        accessibilityRole="button"
        testID="linked-document"
      >
        <Image source={Pictures.pdf_grey} resizeMode="contain" style={perfectSize(24, 29)} />
        <Text text={joined(document.code, document.name)} style={styles.name} />
        <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.COLOR_101828} style={perfectSize(16, 16)} />
      </TouchableOpacity>
    )}
  </Rows>
)

/**
 * `flex: 1` gives the name the width that the two images leave, which keeps the chevron at the
 * right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12), paddingVertical: verticalScale(12) },
  name: { ...texts.heading, flex: 1 },
})
