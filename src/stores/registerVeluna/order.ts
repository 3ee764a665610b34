import { VELUNA_ORDER_STATUS } from '@/core/constants'
import { formatDateYYYYMMDD } from '@/core/dates'
import { PICTURES } from '@/stores/registerVeluna/pictures'
import type { Identification, IdentityPictures, OrderStatus, VelunaPackage } from '@/stores/registerVeluna/types'

const { NEW, WAIT_SIGN, SIGN, WAIT_HAND_OVER, HAND_OVER, DONE } = VELUNA_ORDER_STATUS

/** The step of the wizard at which an order under way stands. */
export const STEP_OF: Partial<Record<OrderStatus, number>> = {
  [NEW]: 1,
  [WAIT_SIGN]: 2,
  [SIGN]: 2,
  [WAIT_HAND_OVER]: 3,
  [HAND_OVER]: 3,
}

/** The service has to move such an order on before the user can. */
export const isAtWork = (status: string) => status === NEW || status === SIGN || status === HAND_OVER

/** What the order has to reach before the user can go on from a step. */
export const AWAITED: Partial<Record<number, OrderStatus>> = { 1: WAIT_SIGN, 2: WAIT_HAND_OVER, 3: DONE }

/** The order that a form makes. Pictures that the service has already go by their number. */
export const orderOf = (holder: Identification, pictures: IdentityPictures, chosen: VelunaPackage) => {
  const { fullAddress, customerCityId, customerWardId, shortAddress } = holder.contactAddress
  const characteristics = chosen.lstValidateCharacteristic ?? []
  return {
    customer: {
      birthDate: formatDateYYYYMMDD(holder.birthday),
      sex: holder.sex.toUpperCase(),
      telMobile: holder.phoneNumber,
      contactEmail: holder.email,
      listCustIdentity: [{ idIssueExpire: formatDateYYYYMMDD(holder.expiryDate) }],
      contactAddress: fullAddress.trim(),
      issuedAt: holder.issuedAt.trim(),
      customerCityId,
      customerWardId,
      shortAddress,
    },
    customerFile: PICTURES.map(({ name, fileType, fileName }) => {
      const picture = pictures[name]
      return picture?.id === undefined
        ? { fileName, fileBase64: picture?.base64, fileType }
        : { fileName: picture.fileName, idAttachment: picture.id, fileType }
    }),
    productOrderItem: [
      {
        product: {
          productCharacteristic: [
            { name: 'EMAIL_CTS', value: holder.email },
            { name: 'CONTACT_EMAIL', value: holder.email },
            {
              name: characteristics.map(({ code }) => code).join(),
              value: characteristics.map(({ lstValue }) => lstValue).join(),
            },
          ],
        },
        productOffering: { id: chosen.productOfferingId, name: chosen.name, code: chosen.code },
      },
    ],
  }
}
