import { chatApp } from '@/platform/chatApp'
import { print } from '@/platform/log'
import { api } from '../net/api'
import { mayFail } from '../net/mayFail'
import { notices } from '../notices'
import { goToRoute } from '../routes/mainRouter'
import { downloadWholeApp } from './downloadWholeApp'
import { environment, setUpEnvironment, startSdks } from './environment'
import { fetchBaseConfig } from './fetchBaseConfig'

/** Everything that speaks to a server or to another company starts here, and not before the guardian has agreed. */
export async function startAfterConsent(): Promise<void> {
  print('initwxsdk')
  chatApp.start().catch(error => print(`the chat app doesn't start: ${error}`))
  await setUpEnvironment()
  void downloadWholeApp()
  await fetchBaseConfig()
  startSdks()
  reportAttribution()
}

export async function runThenGoToOneKeyLogin(): Promise<void> {
  const ready = notices.showLoadingOverlay()
  try {
    await startAfterConsent()
  } finally {
    ready()
  }
  goToRoute('/one_key_login')
}

/** Reports through which advertisement the app came, where the device has an identifier for that. */
function reportAttribution(): void {
  const { oaid, channel, deviceModel, systemVersion } = environment
  if (oaid) void mayFail(api.postQuiet('/v1/ads/douyinActivity', { oaid, channel, deviceModel, systemVersion }))
}
