import { boolean, number, object, safeParse } from 'valibot'
import { files } from '@/platform/files'
import { secrets } from '@/platform/secrets'
import { appSettings } from '@/platform/settings'
import { parseJson } from '../net/parseJson'
import { folderOfChild, notesOfChild } from './childFolder'

const settingKey = 'childBeingRemoved'
const removal = object({ id: number(), isGuest: boolean() })

/** Notes which account is to be removed, before the server is asked: its answer may be lost on the way. */
export function noteRemoval(id: number, isGuest: boolean): void {
  appSettings.set(settingKey, JSON.stringify({ id, isGuest }))
}

/** The account stays: forgets that its removal was asked for. */
export function forgetRemoval(): void {
  appSettings.remove(settingKey)
}

/**
 * A sign-in has ended, or begun. If the account whose removal was asked for isn't the one that is signed in, it is gone,
 * and so is now all that this device had of the child.
 */
export async function finishRemoval(signedIn?: number): Promise<void> {
  const found = safeParse(removal, parseJson(appSettings.getText(settingKey) ?? ''))
  if (found.success && found.output.id !== signedIn) {
    const { id, isGuest } = found.output
    await clearDeviceOf(id)
    if (isGuest) await secrets.removeAll('guest_')
  }
  forgetRemoval()
}

/** Removes everything that this device has of a child who will never sign in here again. */
export async function clearDeviceOf(id: number): Promise<void> {
  // The number of another child may begin with the same digits.
  const own = new RegExp(`^${id}(?!\\d)`)
  for (const key of appSettings.keys()) if (own.test(key)) appSettings.remove(key)
  for (const folder of [folderOfChild(id), notesOfChild(id)]) await files.remove(folder)
}
