import { showAlert } from '@/platform/alert'
import type { PermissionKind, Permissions, PermissionStatus } from '@/platform/permissions.types'

const QUESTIONS: Record<PermissionKind, string> = {
  camera: 'Cho phép Parvela chụp ảnh và quay video?',
  library: 'Cho phép Parvela truy cập ảnh trên thiết bị này?',
  notifications: 'Cho phép Parvela gửi thông báo cho bạn?',
}

const KINDS = Object.keys(QUESTIONS) as PermissionKind[]

/** Answers lie where a test can set them: "permission.camera" and so on in the local storage. */
const stored = (kind: PermissionKind) => localStorage.getItem(`permission.${kind}`) as PermissionStatus | null
const store = (kind: PermissionKind, status: PermissionStatus) => localStorage.setItem(`permission.${kind}`, status)

/**
 * Notifications are allowed from the start, so that no question lies over the first screen of each new browser. The
 * library is open too, as on the phones of today.
 */
const check = async (kind: PermissionKind) => stored(kind) ?? (kind === 'camera' ? 'denied' : 'granted')

const request = async (kind: PermissionKind) => {
  const status = await check(kind)
  if (status !== 'denied') return status
  // As on the phone, the second refusal is the last word.
  const refusal = stored(kind) ? 'blocked' : 'denied'
  return new Promise<PermissionStatus>((resolve) => {
    const answer = (given: PermissionStatus) => () => {
      store(kind, given)
      resolve(given)
    }
    showAlert(QUESTIONS[kind], undefined, [
      { text: 'Không cho phép', onPress: answer(refusal) },
      { text: 'Cho phép', onPress: answer('granted') },
    ])
  })
}

/** The system's page of the app, as far as anybody needs it here: the way out of a refusal. */
const openSettings = async () => {
  showAlert('Cài đặt ứng dụng', 'Quyền của Parvela trên thiết bị này', [
    { text: 'Đóng' },
    { text: 'Cho phép tất cả', onPress: () => KINDS.forEach((kind) => store(kind, 'granted')) },
  ])
  return true
}

export const permissions: Permissions = { check, request, openSettings }
