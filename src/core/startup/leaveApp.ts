import { appProcess } from '@/platform/app'
import { debugLog } from '@/platform/log'
import { buildSettings } from '../buildSettings'

const id = 'com.tovrin.english.brookmead'

/** Opens the app's page in the device maker's shop, otherwise in any shop, otherwise on the web. */
export async function openAppStore(): Promise<void> {
  const { storePage } = buildSettings
  const addresses = [
    `appmarket://details?id=${id}`,
    `mimarket://details?id=${id}`,
    `oppomarket://details?packagename=${id}`,
    `vivomarket://details?id=${id}`,
    `mqqopensdkapi://bizAgent/qm/qr?url=${encodeURIComponent(storePage)}`,
    `qihoo://ws?p=${id}`,
    `market://details?id=${id}`,
    storePage,
  ]
  for (const address of addresses) {
    if (await appProcess.canOpen(address)) {
      await appProcess.open(address)
      return
    }
  }
  debugLog('无法跳转到应用商店')
}

export const exitApp = () => appProcess.exit()

/** Restarts the app; everything that is stored stays. */
export async function restartApp(): Promise<boolean> {
  try {
    return await appProcess.restart()
  } catch (error) {
    debugLog(`Error restarting app: ${error}`)
    return false
  }
}
