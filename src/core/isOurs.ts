import { originOf } from '@/platform/framePolicy'
import { buildSettings } from './buildSettings'
import { serverConfig } from './startup/serverConfig'

/** An address of the house. Only its pages get the child's token and may ask the app for anything. */
export function isOurs(address: string): boolean {
  const ours = [location.origin, originOf(buildSettings.webAddress), originOf(serverConfig.webUrl)]
  return ours.includes(new URL(address, location.href).origin)
}
