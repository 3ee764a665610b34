import { showAlert } from '@/platform/alert'
import type { PermissionKind, Permissions, PermissionStatus } from '@/platform/permissions.types'

const QUESTIONS: Record<PermissionKind, string> = {
  camera: 'Cho phép Parvela chụp ảnh và quay video?',
  library: 'Cho phép Parvela truy cập ảnh trên thiết bị này?',
  notifications: 'Cho phép Parvela gửi thông báo cho bạn?',
}

/** The answer lies where a test can set it: `permission.camera` and so on in the local storage. */
const keyOf = (kind: PermissionKind) => `permission.${kind}`

const check = async (kind: PermissionKind) =>
  (localStorage.getItem(keyOf(kind)) as PermissionStatus | null) ?? 'denied'

const request = async (kind: PermissionKind) => {
  const status = await check(kind)
  if (status !== 'denied') return status
  const refusedBefore = localStorage.getItem(keyOf(kind)) !== null
  return new Promise<PermissionStatus>((resolve) => {
    const answer = (given: PermissionStatus) => () => {
      localStorage.setItem(keyOf(kind), given)
      resolve(given)
    }
    showAlert(QUESTIONS[kind], undefined, [
      { text: 'Không cho phép', onPress: answer(refusedBefore ? 'blocked' : 'denied') },
      { text: 'Cho phép', onPress: answer('granted') },
    ])
  })
}

export const permissions: Permissions = { check, request, openSettings: async () => false }
