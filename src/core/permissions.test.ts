/*
 * Checks which questions the permission functions put to a parent, and in what order. Fakes stand
 * in for the platform and the dialogs: they take their replies from `answers` and write each
 * request, dialog and visit to the settings into `seen`, which the tests compare.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { type PermissionAnswer, type PermissionKind, permissions } from '@/platform/permissions'
import { provideNotices } from './notices'
import { ensureAlbumPermission, ensureQrCameraPermission, requestPermissions } from './permissions'
import { environment } from './startup/environment'

/**
 * A kind that is missing here counts as denied.
 */
let answers: Partial<Record<PermissionKind, PermissionAnswer>> = {}
/** Everything that the parent saw, in order. */
const seen: string[] = []

beforeEach(() => {
  answers = {}
  seen.length = 0
  environment.channel = 'web'
  // Looking up a status leaves no trace in `seen`; only a request does.
  vi.spyOn(permissions, 'status').mockImplementation(async kind => answers[kind] ?? 'denied')
  vi.spyOn(permissions, 'request').mockImplementation(async kind => {
    seen.push(kind)
    return answers[kind] ?? 'denied'
  })
  permissions.openSettings = () => seen.push('settings')
  provideNotices({
    async confirm(message) {
      seen.push(message.slice(0, 6))
      return true
    },
  })
})

// In the second case the refused camera is requested once, and the granted microphone not at all.
test.each([
  ['known already', { camera: 'granted', microphone: 'granted' }, true, []],
  ['refused at first', { microphone: 'granted' }, false, ['camera']],
] as const)('permissions, %s', async (_, given, granted, questions) => {
  answers = { ...given }
  expect(await requestPermissions(['camera', 'microphone'])).toBe(granted)
  expect(seen).toEqual(questions)
})

test('one maker wants the reason before the question', async () => {
  environment.channel = 'huawei'
  await requestPermissions(['camera'])
  expect(seen).toEqual(['为了对您的英', 'camera'])
})

test('a scanner without a camera leads to the settings; an album that is closed for good is left alone', async () => {
  expect(await ensureQrCameraPermission()).toBe(false)
  // Polls, since the dialog and the settings may come after the call has returned.
  await vi.waitFor(() => expect(seen).toEqual(['camera', '由于我们需要', 'settings']))
  seen.length = 0
  answers = { photos: 'permanentlyDenied', storage: 'permanentlyDenied' }
  await ensureAlbumPermission()
  expect(seen).toHaveLength(1)
})
