import { type ComponentType, type FunctionComponent, lazy } from 'react'
import { logFailure } from '@/platform/errors'
import { network } from '@/platform/network'
import { waitForNetwork } from '../net/waitForNetwork'
import type { LegacyArguments } from './legacyRoutes'
import type { PageArguments } from './mainRoutes'

type ScreenLoader<Args = never> = () => Promise<{ default: FunctionComponent<{ args: Args }> }>

const loaders = new Map<string, ScreenLoader>()
const screens = new Map<string, ComponentType<{ args: unknown }>>()
const codes = new WeakMap<object, { location: string; code: Promise<unknown> }>()

/** Rooms register the older screens behind this word, since both tables have paths of the same kind. */
export const legacyScreen = <const Path extends string>(path: Path) => `kiv:${path}` as const

/** The screen for locations that lead nowhere; its argument says why. */
export const noSuchPage = 'no such page'
/** The screen for locations whose own screen isn't drawn yet. */
export const pageNotYet = 'page not yet'

/** The screens of a room by their locations: each takes what the route there gives it. */
export type Screens = { [At in keyof PageArguments]?: ScreenLoader<PageArguments[At]> } & {
  [At in keyof LegacyArguments as `kiv:${At}`]?: ScreenLoader<LegacyArguments[At]>
} & {
  [noSuchPage]?: ScreenLoader<{ words: string; leave: () => void }>
  [pageNotYet]?: ScreenLoader<{ path: string; leave: () => void }>
}

/** Each room names its screens here, by location; their code is fetched when the first of them opens. */
export function registerScreens(newLoaders: Screens): void {
  for (const [location, load] of Object.entries(newLoaders)) loaders.set(location, load)
}

export function screenAt(location: string): ComponentType<{ args: unknown }> | undefined {
  const load = loaders.get(location)
  if (!load) return undefined
  let screen = screens.get(location)
  if (!screen) {
    // The route has read the argument with its own schema, so the screen gets what it declares.
    const code = arriving(load as () => Promise<{ default: ComponentType<{ args: unknown }> }>)
    // After a failure, the next visit asks for it again.
    code.catch(() => screens.delete(location))
    screen = lazy(() => code)
    codes.set(screen, { location, code })
    screens.set(location, screen)
  }
  return screen
}

/** Calls back once the screen's code is there. */
export function whenLoaded(screen: object, done: () => void): void {
  codes.get(screen)?.code.then(done, () => {})
}

/** Loads the code of a screen again, after it couldn't be loaded. */
export function screenAnew(screen: ComponentType<{ args: unknown }>): ComponentType<{ args: unknown }> {
  return screenAt(codes.get(screen)?.location ?? '') ?? screen
}

/**
 * Waits for the code of a screen. Where the network goes meanwhile, this waits until it is back, as React would never
 * ask for the code again.
 */
async function arriving<Screen>(load: () => Promise<Screen>): Promise<Screen> {
  for (;;) {
    try {
      return await load()
    } catch (error) {
      if (network.online) throw error
      await waitForNetwork()
    }
  }
}

/** Fetches a screen's code before the child asks for it. */
export function preloadScreen(location: keyof Screens): void {
  loaders.get(location)?.().catch(logFailure)
}
