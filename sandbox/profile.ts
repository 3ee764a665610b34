/*
 * Serves the papers and terms that belong to an account's profile, and checks whether a tax code
 * is taken. The terms come from one helper, fed either with the signed-in user's enterprise or
 * with the details in a posted form. Everything is looked up in the `world` of the request or in
 * the holder records; nothing is stored here.
 */
import { contractPdf, type Side } from './pdf'
import { holderPaper, holderPicture } from './records/holders'
import { type Feature, file, refuse } from './service'

export const TERMS_PAGES = 3

/** The terms of a verification, made out to whom it is about. */
const terms = async (holder: Side) => {
  // The service is the first side of the document and the holder the second.
  const service = { name: 'Dịch vụ hợp đồng điện tử', taxCode: '0100000000', representative: 'Ban quản trị dịch vụ' }
  const text = { code: 'DK-01', name: 'Điều khoản cung cấp dịch vụ', pages: TERMS_PAGES }
  return file(await contractPdf({ ...text, sides: [service, holder] }), 'application/pdf', 'dieu-khoan.pdf')
}

export const profile: Feature = ({ both, contract }) => {
  // An id that names no paper is answered with a picture for that id, so this route has no "not
  // found" answer of its own. The paper's content is only produced once the paper is found.
  both.get('/file/download/enterprises/:id', async ({ params }) => {
    const paper = holderPaper(params.id)
    return paper
      ? file(await paper.content(), paper.type, paper.fileName)
      : file(holderPicture(params.id), 'image/png', `${params.id}.png`)
  })

  // The user's own enterprise is left out, so entering one's own tax code again is not a
  // duplicate. A free code gets an answer without content.
  both.get('/common/auto-complete/customer-certificate', ({ world, user, query }) => {
    const others = [
      ...world.partners,
      ...world.customers,
      ...world.enterprises.filter(({ id }) => id !== user.enterpriseId),
    ]
    if (others.some(({ taxCode }) => taxCode === query.filter)) refuse('0x00117', 'Mã số thuế đã tồn tại.')
  })

  contract.get('/verify-account/file-provision', ({ world, user }) => {
    // The `!` is not checked at run time: an account whose `enterpriseId` is missing from
    // `world.enterprises` makes this line throw.
    const { name, taxCode } = world.enterprises.find(({ id }) => id === user.enterpriseId)!
    return terms({ name, taxCode, representative: user.fullName })
  })
  // `||` and not `??`, because a form may send an empty representative; then the name stands in
  // for it.
  both.post('/verify-account/file-provision', ({ body: { name, taxCode, representative } }) =>
    terms({ name, taxCode, representative: representative || name }),
  )
}
