import { safeParse } from 'valibot'
import { wait } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { inBackground } from '../net/ApiClient'
import { api } from '../net/api'
import { parseJson } from '../net/parseJson'
import { notices } from '../notices'
import { environment } from './environment'
import { openAppStore } from './leaveApp'
import { applyBaseConfig, type BaseConfig, baseConfig, serverConfig } from './serverConfig'

type ConfigAnswer = Promise<BaseConfig | undefined>

const maxAttempts = 10
const keptAs = 'base_config'

/**
 * Asks for the server's config. Until there is an answer, the app uses the last one, and before the first one what it
 * was built with.
 */
export async function fetchBaseConfig(): Promise<BaseConfig | undefined> {
  const kept = safeParse(baseConfig, parseJson(appSettings.getText(keptAs) ?? ''))
  const answered = askUntilAnswered(!kept.success)
  if (!kept.success) return answered
  take(kept.output)
  return kept.output
}

async function askUntilAnswered(isAwaited: boolean): ConfigAnswer {
  for (let attempt = 0; attempt < maxAttempts; attempt++) {
    const config = await askForConfig()
    debugLog(`getBaseConfig: ${JSON.stringify(config)}`)
    if (config) {
      appSettings.set(keptAs, JSON.stringify(config))
      take(config)
      if (config.isForceUpdate)
        notices.toast('当前App版本过低,无法正常使用，请您更新到最新版本', { duration: 2000, onClose: openAppStore })
      return config
    }
    const pause = (attempt + 2) * 1000
    if (isAwaited) notices.toast('网络连接失败，请检查网络', { duration: pause })
    await wait(pause)
  }
  return undefined
}

/**
 * Applies the config. While a shop checks the app, nothing is reported about its users, also where the server is
 * silent.
 */
function take(config: BaseConfig): void {
  applyBaseConfig(config)
  environment.analyticsOff ||= serverConfig.channelReview
}

/** Asks for the config once: the caller repeats it, with longer pauses than the client's own. */
async function askForConfig(): ConfigAnswer {
  const { systemVersion, deviceModel, channel } = environment
  const options = { ...inBackground, result: baseConfig }
  const reply = await api.get('/v1/source/config', { systemVersion, deviceModel, channel }, options)
  return reply?.result
}
