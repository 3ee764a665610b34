/*
 * Lets the user attach files to the customer form and fill the picture places that the form asks
 * for. All data lives in the `customerForm` store: `picturePlaces` says which tiles are drawn, and
 * `images` holds what each of them has. Every pick, upload and deletion goes straight back to that
 * store, and the observer then draws the new state.
 */
import { observer } from 'mobx-react-lite'
import { Attachments } from '@/components/forms/Attachments'
import { CustomerImagesId } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { FormSection } from '@/screens/customers/formFields'
import { PictureTile } from '@/screens/customers/PictureTile'

/** What the pictures of a customer's papers are called. */
export const PICTURE_LABELS: Record<string, string> = {
  [CustomerImagesId.FONT]: 'listCustomerMenu.frontId',
  [CustomerImagesId.BACK]: 'listCustomerMenu.backId',
  [CustomerImagesId.PORTRAIT]: 'listCustomerMenu.portrait',
  [CustomerImagesId.LICENSE_PAPER_ONE]: 'listCustomerMenu.businessLicense1',
  [CustomerImagesId.LICENSE_PAPER_TWO]: 'listCustomerMenu.businessLicense2',
}

type Props = {
  /** Shows a picture, which is given in Base64. Without it they are only shown as they are. */
  onView?: (picture: { fileName: string; base64: string }) => void
}

/** The customer's papers: attached files, and the pictures that belong to their kind. */
export const FilesStep = observer(({ onView }: Props) => {
  const { customerForm: form } = useStores()
  return (
    <>
      <Attachments
        attachments={form.attachments.slice()}
        uploadFileAttachment={() => void form.uploadFileAttachment()}
        deleteAttachment={form.deleteAttachment}
      />
      {form.picturePlaces.length > 0 && (
        <FormSection tx="detailContract.profileCustomer">
          {form.picturePlaces.map((place) => {
            // `kind` is the key to the picture, its label and its tile, so a new kind needs an
            // entry in both `form.images` and `PICTURE_LABELS`.
            const { kind } = place
            const { fileName, fileContentBase64: content } = form.images[kind]
            // Cuts the head off the data address: "data:image/png;base64,iVBO" becomes "iVBO".
            // Content without a comma stays whole, as `indexOf` gives -1 and the slice starts at
            // 0.
            const view = onView && (() => onView({ fileName, base64: content.slice(content.indexOf(',') + 1) }))
            return (
              <PictureTile
                key={kind}
                {...{ ...place, fileName, content }}
                label={translate(PICTURE_LABELS[kind])}
                onPick={(source) => void form.pickPicture(kind, source)}
                onView={view}
                onDelete={() => form.deleteImageProfile(kind)}
              />
            )
          })}
        </FormSection>
      )}
    </>
  )
})
