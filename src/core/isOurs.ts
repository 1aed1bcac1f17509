import { limitFrames, originOf } from '@/platform/framePolicy'
import { buildSettings } from './buildSettings'
import { serverConfig } from './startup/serverConfig'

/** Addresses on the app's own web servers. */
function ownAddresses(): string[] {
  const { webAddress, activityAddress, videoPageAddress, scanLoginPage } = buildSettings
  return [location.origin, serverConfig.webUrl, webAddress, activityAddress, videoPageAddress, scanLoginPage]
}

/** The address of a page of the web, as a browser reads it; undefined for what would run a script or another program. */
export function webPageAt(address: string): URL | undefined {
  const read = URL.canParse(address, location.href) ? new URL(address, location.href) : undefined
  return read && /^https?:$/.test(read.protocol) ? read : undefined
}

/**
 * True for a page of the app's own servers. Only these are shown in the app, get the child's token, and may ask the app
 * for anything.
 */
export function isOurs(address: string): boolean {
  const page = webPageAt(address)
  return page !== undefined && ownAddresses().map(originOf).includes(page.origin)
}

/** Allows frames for our own pages only. A browser never allows more later. */
export const limitFramesToOurs = () => limitFrames(...ownAddresses())
