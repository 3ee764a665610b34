export type PermissionKind = 'camera' | 'library' | 'notifications'

/** "denied" can still be asked for; "blocked" can only be changed in the system's settings. */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable'

export type Permissions = {
  check: (kind: PermissionKind) => Promise<PermissionStatus>
  request: (kind: PermissionKind) => Promise<PermissionStatus>
  /** Opens the app's page in the system's settings; false when that is not possible. */
  openSettings: () => Promise<boolean>
}
