import { hostChannel } from './hostChannel'

/** What is known of the device and of the installed app. */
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

/** The web view names the model and the Android version in its user agent: "(Linux; Android 13; PAD-1 Build/…)". */
export function deviceFromUserAgent(agent: string): DeviceInfo | undefined {
  const found = /Android (\d+)[^;)]*;\s*([^;)]+?)(?:\s+Build\/[^)]*)?\)/.exec(agent)
  const [, version = '', model = ''] = found ?? []
  if (!found) return undefined
  const release = Number(version)
  // Android 12 is level 31, 12L is 32; from 13 on the two count alike.
  const sdkLevel = release >= 13 ? release + 20 : release === 12 ? 31 : release + 19
  return { model, systemVersion: version, sdkLevel, hardware: '', manufacturer: model.split(/[ -]/)[0] ?? '' }
}

export const device: Device = {
  info: async () => hostChannel.deviceInfo?.() ?? deviceFromUserAgent(navigator.userAgent),
  packageInfo: async () => ({ version: __APP_VERSION__, buildNumber: __APP_BUILD__ }),
}

declare global {
  const __APP_VERSION__: string
  const __APP_BUILD__: string
}
