import { fallback, parse, record, string, unknown } from 'valibot'
import { wait, within, withTimeout } from '@/platform/clock'
import { automaticMode, type DisplayMode, display } from '@/platform/display'
import { reportUncaught } from '@/platform/errors'
import { debugLog, print } from '@/platform/log'
import { ResourceCache } from '../resources/ResourceCache'
import { readAppVersion } from './environment'

/** How long the start waits for the texts; on a bad connection they come while the first page is read. */
const longestForTextsMs = 500

/** Texts that come with the app, by their keys. */
let resInfoTable: Record<string, unknown> = {}

interface StartSteps {
  /** Media of the upper rooms; started without waiting. */
  startAudio(): Promise<void>
  showRoot(): void
}

/** The fixed order in which the app gets ready, up to its first picture. */
export async function startApp({ startAudio, showRoot }: StartSteps): Promise<void> {
  const started = performance.now()
  // Runs beside the other steps: it takes a tenth of a second.
  void fixDisplayAt60Hz()
  display.immersive()
  print('main entry1!!')
  void startAudio()
  await readAppVersion()
  print('main entry2!!')
  await waitForWindow()
  await within(longestForTextsMs, loadConfigAssets().catch(reportUncaught))
  print(`启动耗时 ${Math.floor(performance.now() - started)}ms`)
  showRoot()
}

export async function fixDisplayAt60Hz(): Promise<void> {
  try {
    const mode = (await display.modes()).find(mode => Math.round(mode.refreshRate) === 60) ?? automaticMode
    if (sameMode(mode, automaticMode)) {
      debugLog('未在设备中找到 60Hz 模式')
      return
    }
    await display.setMode(mode.id)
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
  for (let pass = 0; pass < maxPasses; pass++) {
    const isWaiting = await pollWindowSize()
    if (!isWaiting) return
  }
}

/** Looks at the window once; false where it is in landscape. In portrait, the child is asked to turn the tablet. */
async function pollWindowSize(): Promise<boolean> {
  try {
    const { width, height } = display.physicalSize()
    debugLog(`physicalSize:(${width}, ${height})`)
    if (width > 0 && height > 0) {
      if (width >= height) return false
      debugLog('asking for landscape')
      await withTimeout(1000, display.preferLandscape()).catch(error => debugLog(`physicalSize11 : ${error}`))
    }
  } catch (error) {
    print(`physicalSize error: ${error}`)
  }
  await wait(10)
  return true
}

const table = record(string(), unknown())

/** Loads the texts; without them the app lacks a few words, not its pages. */
async function loadConfigAssets(): Promise<void> {
  resInfoTable = parse(fallback(table, {}), await ResourceCache.instance.loadJson('assets/x/language/resInfo.json'))
}

export function localizedAppText(key: string): string {
  const entry = resInfoTable[key]
  const chinese = typeof entry === 'object' && entry && 'zh' in entry ? entry.zh : undefined
  return typeof chinese === 'string' ? chinese : key
}
