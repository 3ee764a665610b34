/*
 * The bodies for saving a contract are built in layers from the editor, which is only read.
 * `common` lays the editor's lists over the loaded contract, `fromTemplate` adds the form's values
 * and signatures, and `newContract` and `changedContract` finish that. `changedFileContract`
 * builds on `common` directly, as it has files in place of a form. Later keys replace earlier ones
 * throughout, so each spread has to stay ahead of the keys that are meant to override it.
 */
import { toISODate } from '@/core/dates'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { fieldsToSend } from '@/stores/contractEditor/form/preset'
import { peopleToSend, positionsOf } from '@/stores/contractEditor/parties'
import { namedGroups } from '@/stores/contractEditor/signatures'
import type { Attachment, Link, Signer, SigningParty } from '@/stores/contractEditor/types'

/** A contract as the service takes it: new, changed, or made of files. */

type Editor = EditContractStore

/**
 * Fields are picked one by one, so what only the editor needs, such as `usersSign` or
 * `customerTypeEdit`, isn't sent. The enterprise's name goes out under two keys.
 */
const partyEntry = (party: SigningParty) => ({
  enterpriseId: party.enterpriseId,
  order: party.order,
  email: party.enterpriseEmail,
  enterpriseName: party.enterpriseName,
  phone: party.enterprisePhone,
  status: party.status,
  isCreatedSide: party.isCreatedSide,
  name: party.enterpriseName,
  customerId: party.customerId,
  certificateNo: party.certificateNo,
  useDataForTemplate: party.useDataForTemplate,
  isSignNoLogin: party.isSignNoLogin,
  signConfig: party.signConfig,
})

/**
 * Name, phone and e-mail address are each sent under two keys. `isCreatedSide` is fixed to true
 * for everyone in this list, whatever the person's own data says.
 */
const personEntry = (person: Signer) => ({
  status: person.status,
  order: person.order,
  role: person.role,
  enterpriseSignId: person.enterpriseSignId,
  createdBy: person.createdBy,
  userId: person.userId,
  userName: person.userName,
  userPhone: person.userPhone,
  userEmail: person.userEmail,
  name: person.userName,
  phone: person.userPhone,
  email: person.userEmail,
  isCreatedSide: true,
  isSignDigitalCertificate: person.isSignDigitalCertificate,
  signConfig: person.signConfig,
})

const ATTACHMENT = 40002

/** An attachment that the service has already. */
export const attachmentEntry = (attachment: Attachment) => ({
  ...attachment,
  AttachmentType: ATTACHMENT,
  isDeleted: false,
  isNewUpload: true,
  fileName: attachment.name,
  fileSize: attachment.size,
})

/**
 * Cuts a link down to four fields, whatever else the search returned with it.
 */
const linkEntry = ({ id, code, name, type }: Link) => ({ id, code, name, type })

const related = (editor: Editor) => {
  // The ids of the linked contracts are sent either way, but their details only while
  // `needDataDocumentParent` is set. The contract's existing `parents` are a list of their own.
  const { selectedLinkedContract, selectedInternalForward, selectedExternalShare, needDataDocumentParent } = editor
  return {
    parents: (editor.contractEdit.parents ?? []).map(linkEntry),
    dataDocumentParent: needDataDocumentParent ? selectedLinkedContract.map(linkEntry) : [],
    lstReferenceContractId: selectedLinkedContract.map(({ id }) => id),
    contractShares: selectedInternalForward.map(({ id, type }) => ({ receiveId: id, receiveType: type })),
    contractSharePartners: selectedExternalShare.map(
      ({ enterpriseId, customerId, email, name, phone, permission }) => ({
        receiveEmail: email,
        receivePhone: phone,
        receiveName: name,
        enterpriseId,
        customerId,
        email,
        name,
        phone,
        permission,
      }),
    ),
  }
}

/**
 * `contractEdit` comes first because it may hold older versions of the same lists; the ones from
 * the editor have to replace them. `peopleToSend` works out the final steps before the entries are
 * cut down.
 */
const common = (editor: Editor) => ({
  ...editor.contractEdit,
  userSign: peopleToSend(editor.userSign, editor.enterpriseSignEdit).map(personEntry),
  enterpriseSign: editor.enterpriseSignEdit.map(partyEntry),
  expiredDate: toISODate(editor.expiredDate),
  ...related(editor),
})

const fromTemplate = (editor: Editor) => {
  // `keepFile` in `save.ts` fills `uploadFileData`, so it has to run before this body is built.
  // Without it the three file fields are undefined.
  const { uploadFileData: file = {} } = editor
  return {
    ...common(editor),
    fields: fieldsToSend(editor.contractEdit.fields ?? []),
    signPositions: [],
    signatureResponses: editor.signPositionsResponse,
    signatures: namedGroups(editor),
    filePath: file.path,
    fileNameUpdate: file.fileName,
    fileSizeUpdate: file.fileSize,
  }
}

/**
 * Everything the template decides is laid over the loaded values, and the id is emptied. The
 * parties are built a second time to add `customerType`, which the other bodies leave out. An
 * empty summary becomes null, and the code is sent empty if the template numbers its contracts
 * automatically.
 */
export const newContract = (editor: Editor) => {
  const { contractEdit, contractTemplate: template, contractTemplateDetail } = editor
  return {
    ...fromTemplate(editor),
    enterpriseSign: editor.enterpriseSignEdit.map((it) => ({ ...partyEntry(it), customerType: it.customerType })),
    id: '',
    enterpriseId: template.enterpriseId,
    documentTypeEnterpriseId: template.id,
    templateFilePath: editor.templateFile,
    assignUserId: 0,
    submitedTo: 0,
    signPage: 1,
    cancelReason: null,
    cancelTime: null,
    cancelUserFullName: null,
    finishDate: null,
    serviceType: template.serviceType,
    summary: contractEdit.summary || null,
    codeAuto: contractTemplateDetail.isOnAutoNumber ? '' : contractEdit.codeAuto,
  }
}

/**
 * Only the flag for a fresh code is added; the id and the other values stay those of the loaded
 * contract.
 */
export const changedContract = (editor: Editor) => ({
  ...fromTemplate(editor),
  refreshContractCode: editor.refreshOnAutoNumber,
})

/**
 * People and parties are built again here, because this body also carries the ids that tie them to
 * the saved contract. Boxes that belong to no party are left out by `positionsOf`, and `pathFile`
 * is dropped from the files because it is a path on the phone. With a fresh code wanted, a service
 * type with the code AB gives AB001, and one without a code gives 001.
 */
export const changedFileContract = (editor: Editor) => {
  const { contractEdit, enterpriseSignEdit, userSign, mainContractAttachments: files, refreshOnAutoNumber } = editor
  const people = peopleToSend(userSign, enterpriseSignEdit)
  return {
    ...common(editor),
    code: refreshOnAutoNumber ? `${editor.serviceType.code ?? ''}001` : contractEdit.code,
    userSign: people.map((it) => ({ ...personEntry(it), contractUserId: it.contractUserId })),
    enterpriseSign: enterpriseSignEdit.map((it) => ({
      ...partyEntry(it),
      contractEnterpriseId: it.contractEnterpriseId,
      isSetupSignFlow: false,
    })),
    signPositions: positionsOf(enterpriseSignEdit, editor.signPositions).map(({ position }) => position),
    signatures: null,
    fileNameUpdate: files[0]?.fileName,
    fileSizeUpdate: files[0]?.fileSize,
    refreshContractCode: refreshOnAutoNumber,
    mainContractAttachments: files.map(({ pathFile, ...it }) => ({ ...it, size: it.fileSize, active: true })),
    scopeType: 0,
  }
}
