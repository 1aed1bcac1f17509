import type { AppProcess } from './app'
import type { DeviceInfo } from './device'
import type { DeviceVoice } from './deviceVoice'
import type { HostDisplay } from './display'
import type { MediaControls } from './mediaControls'
import type { DevicePermissions } from './permissions'
import type { PhotoAlbum } from './photoAlbum'
import type { SpeechEngineChannel } from './speechEngine'

/**
 * The interface of the app around the web view, which may put an object of this shape into the page as `moqHost`. A
 * plain browser has none: then the answers below are used.
 */
export interface HostChannel {
  isStarted(): Promise<boolean>
  /** The name of the shop from which the app came. */
  getChannel(): Promise<string>
  isDisableImpeller(): Promise<boolean>
  /** How the app was launched, as JSON. */
  getIntentData(): Promise<string>
  /** Calls from the host; each is answered with true. */
  onCall(answer: (method: string, args: unknown) => boolean): void
  /** A speech engine in place of the app's own. */
  speechEngine?: SpeechEngineChannel
  /** The player's buttons on the lock screen, where the web view has none. */
  mediaControls?: MediaControls
  display?: HostDisplay
  permissions?: DevicePermissions
  photoAlbum?: PhotoAlbum
  /** The device's voice: a web view has none of its own. */
  voice?: DeviceVoice
  /** Restarts the app. Without it, the page can only be loaded anew. */
  appProcess?: AppProcess
  deviceInfo?(): Promise<DeviceInfo>
}

const browser: HostChannel = {
  isStarted: async () => true,
  getChannel: async () => 'web',
  isDisableImpeller: async () => false,
  getIntentData: async () => '{}',
  onCall: () => {},
}

declare global {
  var moqHost: HostChannel | undefined
}

export const hostChannel: HostChannel = globalThis.moqHost ?? browser
