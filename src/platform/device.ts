import { hostChannel } from './hostChannel'

/** The device and the installed app. */
export interface DeviceInfo {
  model: string
  systemVersion: string
  sdkLevel: number
  hardware: string
  manufacturer: string
}

export interface PackageInfo {
  version: string
  buildNumber: string
}

export interface Device {
  info(): Promise<DeviceInfo | undefined>
  packageInfo(): Promise<PackageInfo>
}

/** A web view tells the model and the Android version: "(Linux; Android 13; PAD-1 Build/…)". */
function deviceFromUserAgent(agent: string): DeviceInfo | undefined {
  const [, version, model] = /Android (\d+)[^;)]*;\s*([^;)]+?)(?:\s+Build\/[^)]*)?\)/.exec(agent) ?? []
  return version && model ? describe(model, version) : undefined
}

/** A browser says "Android 10; K" on every device, and the truth only when it is asked. */
async function deviceFromBrowser({ userAgent, userAgentData }: Navigator): Promise<DeviceInfo | undefined> {
  const told = await userAgentData?.getHighEntropyValues(['model', 'platformVersion']).catch(() => undefined)
  const version = Number.parseInt(told?.platformVersion ?? '', 10)
  return told?.model && version ? describe(told.model, `${version}`) : deviceFromUserAgent(userAgent)
}

function describe(model: string, systemVersion: string): DeviceInfo {
  const sdkLevel = sdkLevelOf(Number(systemVersion))
  return { model, systemVersion, sdkLevel, hardware: '', manufacturer: model.split(/[ -]/)[0] ?? '' }
}

/** Android 12 is level 31, 12L is 32; from 13 on the two count alike. */
function sdkLevelOf(release: number): number {
  if (release >= 13) return release + 20
  if (release === 12) return 31
  return release + 19
}

export const device: Device = {
  info: async () => hostChannel.deviceInfo?.() ?? deviceFromBrowser(navigator),
  packageInfo: async () => ({ version: __APP_VERSION__, buildNumber: __APP_BUILD__ }),
}

declare global {
  interface Navigator {
    userAgentData?: { getHighEntropyValues(hints: string[]): Promise<{ model?: string; platformVersion?: string }> }
  }
  const __APP_VERSION__: string
  const __APP_BUILD__: string
}
