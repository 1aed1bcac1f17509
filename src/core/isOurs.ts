import { limitFrames, originOf } from '@/platform/framePolicy'
import { buildSettings } from './buildSettings'
import { serverConfig } from './startup/serverConfig'

/** True for a page of the app's own servers. Only these get the child's token and may ask the app for anything. */
export function isOurs(address: string): boolean {
  const ours = [location.origin, originOf(buildSettings.webAddress), originOf(serverConfig.webUrl)]
  return ours.includes(new URL(address, location.href).origin)
}

/**
 * Allows frames for our own pages only. A browser never allows more later, so all that the app will open in a frame is
 * listed here.
 */
export function limitFramesToOurs(): void {
  const { webAddress, activityAddress, videoPageAddress, scanLoginPage } = buildSettings
  limitFrames(serverConfig.webUrl, webAddress, activityAddress, videoPageAddress, scanLoginPage)
}
