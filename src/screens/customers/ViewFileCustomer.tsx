import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { DropdownButton, FilledButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { SingleFile } from '@/components/documents/SingleFile'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { isImageFileType } from '@/core/fileTypes'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'

/** The files of a customer or of a profile, one at a time. */
export const ViewFileCustomer = observer(() => {
  const { customerFiles: viewer } = useStores()
  const navigation = useNavigation()
  const { viewing, file, localPath, hasFailed } = viewer
  const { kind, ownerName, index, files } = viewing
  const isProfile = kind === 'profile'
  useEffect(() => viewer.close, [viewer])

  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={`${translate(isProfile ? 'detailContract.profileCustomer' : 'detailContract.attachments')} ${ownerName}`}
        onBackPress={navigation.goBack}
      />
      <DropdownButton
        label={translate(isProfile ? 'detailContract.profile' : 'listCustomerMenu.file')}
        placeholder={ownerName}
        value={index}
        options={files.map(({ fileName }, value) => ({ label: fileName || ownerName, value }))}
        onSelect={(chosen) => void viewer.setIndex(chosen)}
        containerStyle={styles.files}
        testID="choose-file"
      />
      <View style={styles.fill}>
        {hasFailed ? (
          <RetryView messageTx="viewFile.errorFile" onRetry={viewer.load} />
        ) : localPath ? (
          <SingleFile uri={localPath} isPicture={isImageFileType(file?.fileName)} onBroken={viewer.fail} />
        ) : (
          <ActivityIndicator size="large" color={AppColors.primaryColor} style={styles.fill} />
        )}
      </View>
      {file && (
        <ButtonBar>
          <FilledButton
            label={translate('listCustomerMenu.download')}
            icon={Icons.DOWNLOAD}
            onPressed={() => void viewer.downloadFileCustomer(file)}
            testID="download"
          />
        </ButtonBar>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  fill: { flex: 1 },
  files: { paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(10) },
})
