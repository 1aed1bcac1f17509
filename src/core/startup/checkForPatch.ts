import { patchUpdater } from '@/platform/app'
import { clock, wait } from '@/platform/clock'
import { print } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { notices } from '../notices'
import { untilAtHome } from '../routes/homes'
import { environment } from './environment'
import { restartApp } from './leaveApp'

const freshFor = 30_000

let running: Promise<number> | undefined
let last: { number: number; at: number } | undefined

/** The number of the installed patch, 0 without one. A newer patch is installed, and the parent asked to restart. */
export function checkForPatch(): Promise<number> {
  if (last && clock.elapsed() - last.at < freshFor) return Promise.resolve(last.number)
  running ??= check().finally(() => {
    running = undefined
  })
  return running
}

/** The version, as the settings page shows it. */
export function versionText(): string {
  const track = environment.useStagingTrack ? '[staging]' : ''
  return `版本号:${environment.appVersionFull}(${last?.number ?? 0})${track}`
}

/** A parent who says no gets the newer version with the next start. */
function showPatchInstalledPrompt(): void {
  const restart = async () => {
    if (!(await restartApp())) notices.toast('App已在另一个窗口打开，请先关闭那个窗口')
  }
  notices.toast('更新完成，请重启App使用最新版!', { duration: 4000, action: { label: '重启', run: restart } })
}

async function check(): Promise<number> {
  print(`checkUpdate:: CurrentPatch:: ${await patchUpdater.current()}`)
  const staging = environment.useStagingTrack || appSettings.getText('uptrack') === 'staging'
  const track = staging ? 'staging' : 'stable'
  /** Shows what the updater does, but only to testers. */
  const tell = (text: string) => {
    if (staging) notices.toast(text)
  }

  const status = await patchUpdater.check(track).catch(async error => {
    tell(`checkUpdate:: ${error}`)
    if (staging) await wait(2000)
    return 'unavailable' as const
  })
  tell(`checkUpdate:: ${status}`)
  if (status === 'unavailable') {
    print('checkUpdate:: unavailable')
    return 0
  }
  if (status === 'outdated') {
    try {
      await patchUpdater.install(track)
      await wait(500)
      void untilAtHome().then(showPatchInstalledPrompt)
    } catch (error) {
      print(`update error: ${error}`)
      tell(`update error: ${error}`)
    }
  }
  const number = (await patchUpdater.current()) ?? 0
  last = { number, at: clock.elapsed() }
  print(`checkUpdate:: patch: ${number}`)
  return number
}
