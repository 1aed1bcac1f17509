import { hostChannel } from './hostChannel'

/** A mode of the display: its size and refresh rate. */
export interface DisplayMode {
  id: number
  width: number
  height: number
  /** The number of frames in a second. */
  refreshRate: number
}

export const automaticMode: DisplayMode = { id: 0, width: 0, height: 0, refreshRate: 0 }

interface DisplayModes {
  /** All modes, the automatic one first. */
  modes(): Promise<DisplayMode[]>
  setMode(id: number): Promise<void>
  activeMode(): Promise<DisplayMode>
}

/** The display as the app around a web view offers it. */
export interface HostDisplay extends DisplayModes {
  immersive(): void
  hold(orientation: 'landscape' | 'portrait'): Promise<void>
  keepAwake(isAwake: boolean): void
}

export interface Display extends DisplayModes {
  /** The size in device pixels; 0 x 0 until the window has one. */
  physicalSize(): { width: number; height: number }
  immersive(): void
  preferLandscape(): Promise<void>
  preferPortrait(): Promise<void>
}

type Lockable = ScreenOrientation & { lock?(orientation: 'landscape' | 'portrait'): Promise<void> }

const host = hostChannel.display

/** A browser chooses its refresh rate itself, and turns the page only in full screen. */
export const display: Display = {
  modes: async () => host?.modes() ?? [automaticMode],
  setMode: async id => host?.setMode(id),
  activeMode: async () => host?.activeMode() ?? automaticMode,
  physicalSize: () => ({ width: innerWidth * devicePixelRatio, height: innerHeight * devicePixelRatio }),
  immersive() {
    if (host) return host.immersive()
    // An installed app fills the screen already.
    const isInBrowser = matchMedia('(display-mode: browser)').matches
    const hasTouch = matchMedia('(pointer: coarse)').matches
    // Full screen is granted only to a tap.
    if (isInBrowser && hasTouch) addEventListener('pointerup', fillScreen, { once: true })
  },
  preferLandscape: () => hold('landscape'),
  preferPortrait: () => hold('portrait'),
}

let orientation: 'landscape' | 'portrait' = 'landscape'

/** Nothing happens where the browser has no full screen, or refuses it. */
function fillScreen(): void {
  document.documentElement
    .requestFullscreen?.()
    .then(() => hold(orientation))
    .catch(() => {})
}

/** Asks for an orientation. Where the device can't be held that way, "index.html" asks the child to turn it. */
async function hold(wantedOrientation: typeof orientation): Promise<void> {
  orientation = wantedOrientation
  document.documentElement.toggleAttribute('data-upright', orientation === 'portrait')
  await (host ? host.hold(orientation) : (screen.orientation as Lockable | undefined)?.lock?.(orientation))
}

/**
 * True for a screen of more than 600 CSS pixels on its shorter side, or more than seven inches across; 160 pixels are
 * an inch.
 */
export function isTabletScreen(width = innerWidth, height = innerHeight): boolean {
  return Math.min(width, height) > 600 || Math.hypot(width, height) / 160 > 7
}

/** The number of screens that keep the display on. */
let watched = 0
let wakeLock: WakeLockSentinel | undefined
let change = Promise.resolve()

/**
 * Keeps the screen on while the child looks or listens without a touch: in a lesson, a game, a film. Gives the function
 * that ends it.
 */
export function keepScreenAwake(): () => void {
  watched++
  holdLight()
  let isOver = false
  return () => {
    if (isOver) return
    isOver = true
    watched--
    holdLight()
  }
}

function holdLight(): void {
  if (host) {
    host.keepAwake(watched > 0)
    return
  }
  const follow = async () => {
    if (!watched) await wakeLock?.release()
    else if (wakeLock?.released !== false) wakeLock = await navigator.wakeLock?.request('screen')
  }
  // Refused while the battery is low: the screen may then go dark.
  change = change.then(follow).catch(() => {})
}

// Browsers take the lock back whenever the page is hidden.
globalThis.document?.addEventListener('visibilitychange', () => {
  if (document.visibilityState === 'visible') holdLight()
})

/** True where the person has asked the device for less motion, which makes some people sick. */
export const wantsLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches
