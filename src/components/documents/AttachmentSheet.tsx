import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/componentKit'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { AppColors, FontText, RouterName } from '@/core/constants'
import { decodeFileName } from '@/core/contractFiles'
import { getFileImage } from '@/core/fileTypes'
import { formatFileSize } from '@/core/format'
import { translate } from '@/core/i18n'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'

type Props = { isVisible: boolean; onClose: () => void }

/** Lists what is attached to the open contract, and opens one. */
export const AttachmentSheet = observer(({ isVisible, onClose }: Props) => {
  const { listFileAttach } = useStore().detailContractStore
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const open = (initialIndex: number) => {
    onClose()
    navigation.navigate(RouterName.VIEW_ATTACHMENT, { attachments: listFileAttach, initialIndex })
  }
  return (
    <Dialog isVisible={isVisible} onBackButtonPress={onClose} place="bottom" style={styles.sheet} testID="attachments">
      <DialogHeader title={capitalizeFirst(translate('detailContract.attachments'))} onClose={onClose} />
      {listFileAttach.length ? (
        <ScrollView style={styles.list}>
          {listFileAttach.map(({ id, fileName, fileSize }, index) => (
            <TouchableOpacity key={id} style={styles.row} onPress={() => open(index)} accessibilityRole="button">
              <Image source={getFileImage(fileName)} resizeMode="contain" style={styles.type} />
              <View style={styles.texts}>
                <Text text={decodeFileName(fileName)} numberOfLines={2} ellipsizeMode="middle" style={styles.name} />
                {!!fileSize && <Text text={formatFileSize(fileSize)} style={styles.size} />}
              </View>
            </TouchableOpacity>
          ))}
        </ScrollView>
      ) : (
        <Text tx="detailContract.noAttachment" style={styles.empty} />
      )}
      <View style={styles.footer}>
        <FilledButton label={translate('common.close')} onPressed={onClose} />
      </View>
    </Dialog>
  )
})

const styles = StyleSheet.create({
  sheet: { maxHeight: '80%' },
  list: { flexShrink: 1, flexGrow: 0, marginVertical: verticalScale(12) },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: verticalScale(10), gap: horizontalScale(12) },
  type: perfectSize(32, 32),
  texts: { flex: 1 },
  name: {
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.color_2D3036,
  },
  size: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.color_6B7280,
  },
  empty: {
    marginVertical: verticalScale(32),
    textAlign: 'center',
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.color_6B7280,
  },
  footer: { flexDirection: 'row' },
})
