import { limitFrames, originOf } from '@/platform/framePolicy'
import { buildSettings } from './buildSettings'
import { serverConfig } from './startup/serverConfig'

/** An address of the house. Only its pages get the child's token and may ask the app for anything. */
export function isOurs(address: string): boolean {
  const ours = [location.origin, originOf(buildSettings.webAddress), originOf(serverConfig.webUrl)]
  return ours.includes(new URL(address, location.href).origin)
}

/** A browser takes no address back in later: what the app opens in a frame after this, such as a sign-in, is among them. */
export function limitFramesToOurs(): void {
  const { webAddress, activityAddress, videoPageAddress, scanLoginPage } = buildSettings
  limitFrames(serverConfig.webUrl, webAddress, activityAddress, videoPageAddress, scanLoginPage)
}
