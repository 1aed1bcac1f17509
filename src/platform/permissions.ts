import { hostChannel } from './hostChannel'

export type PermissionKind = 'camera' | 'microphone' | 'photos' | 'storage'
export type PermissionAnswer = 'granted' | 'denied' | 'restricted' | 'limited' | 'permanentlyDenied' | 'provisional'

/** The permissions that the parent gives the app, such as for the microphone. */
export interface DevicePermissions {
  /** Gives the current answer without asking the parent. */
  status(kind: PermissionKind): Promise<PermissionAnswer>
  /** Asks the parent, unless the answer is known. */
  request(kind: PermissionKind): Promise<PermissionAnswer>
  /** Opens the app's page in the system settings. A browser has settings of its own, which no page can open. */
  openSettings?(): void
}

const fromBrowser: Record<PermissionState, PermissionAnswer> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'permanentlyDenied',
}

/**
 * The permissions in a browser, which asks for camera and microphone when they are opened, and saves pictures without
 * asking.
 */
const browser: DevicePermissions = {
  async status(kind) {
    if (kind !== 'camera' && kind !== 'microphone') return 'granted'
    try {
      return fromBrowser[(await navigator.permissions.query({ name: kind as PermissionName })).state]
    } catch {
      // Some web views don't know these names: whether the device is allowed shows only when it is opened.
      return 'denied'
    }
  },
  async request(kind) {
    const known = await browser.status(kind)
    if (known === 'granted') return known
    try {
      const stream = await navigator.mediaDevices.getUserMedia(kind === 'camera' ? { video: true } : { audio: true })
      for (const track of stream.getTracks()) track.stop()
      return 'granted'
    } catch {
      return browser.status(kind)
    }
  },
}

export const permissions: DevicePermissions = hostChannel.permissions ?? browser
