/*
 * Runs the script in a process of its own with no SDK to find, so it ends before it installs or
 * builds anything.
 */
import { spawnSync } from 'node:child_process'
import { expect, it } from 'vitest'

it('says in a sentence that the Android SDK is missing', () => {
  const { status, stderr } = spawnSync(process.execPath, ['scripts/android.mjs'], {
    env: { ...process.env, HOME: '/nowhere', ANDROID_HOME: '', ANDROID_SDK_ROOT: '' },
    encoding: 'utf8',
  })
  expect(stderr).toBe('The Android SDK is missing: install it, and set ANDROID_HOME to its folder.\n')
  expect(status).toBe(1)
})
