import { parse, record, string, unknown } from 'valibot'
import { wait } from '@/platform/clock'
import { automaticMode, type DisplayMode, display } from '@/platform/display'
import { reportUncaught } from '@/platform/errors'
import { debugLog, print } from '@/platform/log'
import { readAppVersion } from './environment'

/** Texts and choices that come with the app. */
export const configAssets = {
  resInfo: {} as Record<string, unknown>,
  options: {} as Record<string, unknown>,
}

export interface StartSteps {
  /** Media of the upper rooms; started without waiting. */
  startAudio(): Promise<void>
  showRoot(): void
}

/** The fixed order in which the app gets ready, up to its first picture. */
export async function startApp({ startAudio, showRoot }: StartSteps): Promise<void> {
  const started = performance.now()
  await fixDisplayAt60Hz()
  display.immersive()
  print('main entry1!!')
  void startAudio()
  await readAppVersion()
  print('main entry2!!')
  await waitForWindow()
  // Without them the app lacks a few texts, not its pages.
  await loadConfigAssets().catch(reportUncaught)
  print(`启动耗时 ${Math.floor(performance.now() - started)}ms`)
  showRoot()
}

export async function fixDisplayAt60Hz(): Promise<void> {
  try {
    const picked = (await display.modes()).find(mode => Math.round(mode.refreshRate) === 60) ?? automaticMode
    if (sameMode(picked, automaticMode)) {
      debugLog('未在设备中找到 60Hz 模式')
      return
    }
    await display.setMode(picked.id)
    await wait(100)
    debugLog(`成功锁定刷新率为: ${JSON.stringify(await display.activeMode())}`)
  } catch (error) {
    debugLog(`设置刷新率失败: ${error}`)
  }
}

function sameMode(one: DisplayMode, other: DisplayMode): boolean {
  return (
    one.id === other.id &&
    one.width === other.width &&
    one.height === other.height &&
    one.refreshRate === other.refreshRate
  )
}

const maxPasses = 201

async function waitForWindow(): Promise<void> {
  for (let pass = 0; pass < maxPasses; pass++) if (!(await pollWindowSize())) return
}

/** One look at the window; false once it lies in landscape. An upright one is asked to turn. */
export async function pollWindowSize(): Promise<boolean> {
  try {
    const { width, height } = display.physicalSize()
    debugLog(`physicalSize:(${width}, ${height})`)
    if (width > 0 && height > 0) {
      if (width >= height) return false
      debugLog('asking for landscape')
      await Promise.race([display.preferLandscape(), wait(1000)]).catch(error => debugLog(`physicalSize11 : ${error}`))
    }
  } catch (error) {
    print(`physicalSize error: ${error}`)
  }
  await wait(10)
  return true
}

const table = record(string(), unknown())

export async function loadConfigAssets(): Promise<void> {
  const read = async (name: string) => {
    const reply = await fetch(`/assets/x/language/${name}.json`)
    if (!reply.ok) throw new Error(`assets/x/language/${name}.json: ${reply.status}`)
    return parse(table, await reply.json())
  }
  const [resInfo, options] = await Promise.all([read('resInfo'), read('options_config')])
  Object.assign(configAssets, { resInfo, options })
}

export function localizedAppText(key: string): string {
  const entry = configAssets.resInfo[key]
  const chinese = typeof entry === 'object' && entry && 'zh' in entry ? entry.zh : undefined
  return typeof chinese === 'string' ? chinese : key
}
