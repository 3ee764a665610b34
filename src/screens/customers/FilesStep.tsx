import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Attachments } from '@/components/forms/Attachments'
import { CustomerImagesId } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { FormSection } from '@/screens/customers/formFields'
import { PictureTile } from '@/screens/customers/PictureTile'
import type { PictureKind } from '@/stores/contract/customers/pictures'

const LABELS: Record<PictureKind, string> = {
  [CustomerImagesId.FONT]: 'listCustomerMenu.frontId',
  [CustomerImagesId.BACK]: 'listCustomerMenu.backId',
  [CustomerImagesId.PORTRAIT]: 'listCustomerMenu.portrait',
  [CustomerImagesId.LICENSE_PAPER_ONE]: 'listCustomerMenu.businessLicense1',
  [CustomerImagesId.LICENSE_PAPER_TWO]: 'listCustomerMenu.businessLicense2',
}

/** The customer's papers: attached files, and the pictures that belong to their kind. */
export const FilesStep = observer(() => {
  const { customerForm: form } = useStores()
  const navigation = useNavigation()
  return (
    <>
      <Attachments
        attachments={form.attachments.slice()}
        uploadFileAttachment={() => void form.uploadFileAttachment()}
        deleteAttachment={form.deleteAttachment}
      />
      <FormSection tx="detailContract.profileCustomer">
        {form.picturePlaces.map((place) => {
          const { kind } = place
          const { fileName, fileContentBase64: content } = form.images[kind]
          const view = () => {
            const base64 = content.slice(content.indexOf(',') + 1)
            navigation.navigate('DetailAttachmentPdf', { data: { fileName, base64 } })
          }
          return (
            <PictureTile
              key={kind}
              {...{ ...place, fileName, content }}
              label={translate(LABELS[kind])}
              onPick={(source) => void form.pickPicture(kind, source)}
              onView={view}
              onDelete={() => form.deleteImageProfile(kind)}
            />
          )
        })}
      </FormSection>
    </>
  )
})
