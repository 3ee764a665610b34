/*
 * Finds the path of a signature's picture in an approval's metadata, downloads the picture to a
 * temporary file and reads that as Base64.
 */
import { withTemporaryFile } from '@/core/api/download'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import type { ApprovalPosition } from '@/stores/contractDetail/types'

/** The picture of an approver's signature in Base64, empty when there is none. */
export const signatureImage = async ({ metadata }: ApprovalPosition, contractId: Id) => {
  try {
    // Metadata that isn't valid JSON throws here and ends as an empty picture. The caller waits
    // for all pictures together, so one rejection would cost it the others.
    const signImagePath = metadata && JSON.parse(metadata)?.pathImage
    if (!signImagePath) return ''
    const picture = { url: AuthApis.getSignImage, body: { contractId, signImagePath } }
    return await withTemporaryFile(picture, files.readBase64)
  } catch (error) {
    logError(error, 'Signature image')
    return ''
  }
}
