import { print } from '@/platform/log'
import { cutAt } from '../texts'
import {
  type LegacyAddress,
  type LegacyLocation,
  type LegacyParameters,
  type LegacyRouteHandler,
  legacyRoutes,
} from './legacyRoutes'
import type { PageContent, PageStack, PageTransition } from './PageStack'
import { legacyScreen, screenAt } from './screenRegister'
import { plannedPage, routeErrorPage } from './standInPages'

export interface LegacyNavigation {
  transition?: PageTransition
  transitionMs?: number
}

/** Opens an older screen over another, on the page stack on which the caller stands. */
export function legacyNavigate<Result = unknown>(
  stack: PageStack,
  path: LegacyAddress,
  change: LegacyNavigation = {},
): Promise<Result | undefined> {
  return stack.push(legacyPage(stack, path, change)).result as Promise<Result | undefined>
}

/** Opens an older screen with parameters, and with the platform's own page transition. */
export function legacyNavigateWithParams(
  stack: PageStack,
  route: LegacyLocation,
  parameters: Record<string, string>,
): Promise<unknown> {
  return legacyNavigate(stack, withQuery(route, parameters), { transition: 'native' })
}

export function withQuery<Route extends string>(
  route: Route,
  parameters: Record<string, string>,
): Route | `${Route}?${string}` {
  const pairs = Object.entries(parameters).map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
  return pairs.length ? `${route}?${pairs.join('&')}` : route
}

const transitionMs = 250

export function legacyPage(stack: PageStack, path: string, change: LegacyNavigation = {}): PageContent {
  const [name, query] = cutAt(path, '?')
  const route: LegacyRouteHandler | undefined = legacyRoutes.find(known => known.path === name)
  const transition = change.transition ?? usualTransition(route)
  const leave = () => stack.pop()
  return {
    name,
    key: path,
    ...(route ? screenOf(route, query, leave) : unknownScreen(name, leave)),
    transition,
    transitionMs: transition === 'none' ? 0 : (change.transitionMs ?? transitionMs),
  }
}

function usualTransition(route: LegacyRouteHandler | undefined): PageTransition {
  if (!route || route.transition === 'custom') return 'native'
  return route.transition ?? 'inFromBottom'
}

type FilledScreen = Pick<PageContent, 'screen' | 'args'>

function unknownScreen(name: string, leave: () => void): FilledScreen {
  print('ROUTE WAS NOT FOUND !!!')
  return { screen: routeErrorPage(`页面不存在: ${name}`, leave), args: undefined }
}

function screenOf(route: LegacyRouteHandler, query: string, leave: () => void): FilledScreen {
  try {
    const parameters = readParameters(query)
    const { path, args } = route.leadsTo?.(parameters) ?? {
      path: route.sameAs ?? route.path,
      args: route.args?.(parameters),
    }
    const screen = screenAt(legacyScreen(path))
    return { screen: screen ?? plannedPage(route, leave), args }
  } catch (error) {
    print(`${route.path}: wrong argument: ${error}`)
    return { screen: routeErrorPage(`页面不存在: ${route.path} (参数错误)`, leave), args: undefined }
  }
}

function readParameters(query: string): LegacyParameters {
  const values = new URLSearchParams(query)
  const text = (key: string) => {
    const value = values.get(key)
    if (value === null) throw new Error(`${key} is missing`)
    return value
  }
  return {
    text,
    optionalText: key => values.get(key) ?? undefined,
    whole: key => {
      const value = text(key)
      if (!/^[+-]?\d+$/.test(value.trim())) throw new Error(`${key} is no whole number`)
      return Number(value)
    },
    json: key => JSON.parse(text(key)),
    last: key => values.getAll(key).at(-1),
  }
}
