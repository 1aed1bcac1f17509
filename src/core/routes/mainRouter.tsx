import { flatten, safeParse } from 'valibot'
import { clock, wait } from '@/platform/clock'
import { debugLog, print } from '@/platform/log'
import { isRecentTap, rememberTap } from '../events/guardedTap'
import { notices } from '../notices'
import { type ArgsAt, type MainRoute, mainRoutes, type PageLocation } from './mainRoutes'
import { type Page, type PageContent, PageStack } from './PageStack'
import { screenAt } from './screenRegister'
import { plannedPage, routeErrorPage } from './standInPages'

const maxRedirects = 5

let initialLocation = '/privacy_page'
let router: MainRouter | undefined

/** Where the app starts; only read when the router is first used. */
export function setInitialScene(location: string): void {
  initialLocation = location
  debugLog(`setInitialScene: ${location}`)
}

/** Opens pages by location, with one argument object. */
export class MainRouter {
  readonly stack = new PageStack()

  constructor(start: string, args?: unknown) {
    this.stack.push({ ...pageFor(start, args), transition: 'none' })
  }

  /** Leaves the pages of this location alone on the stack. */
  go(location: string, args?: unknown): void {
    debugLog(`going to ${location}`)
    this.stack.replaceAll(pageFor(location, args))
  }

  push(location: string, args?: unknown): Page {
    debugLog(`pushing ${location}`)
    return this.stack.push(pageFor(location, args))
  }

  replace(location: string, args?: unknown): Page {
    debugLog(`replace ${location}`)
    return this.stack.replaceTop(pageFor(location, args))
  }

  /** Closes the page on top. False for the last page, since there is nothing below it to show. */
  pop(result?: unknown): boolean {
    return this.stack.pages.length > 1 && this.stack.pop(result)
  }

  /** The device's back button: the page on top may keep it. False where there is nowhere to go back to. */
  back(): boolean {
    return (this.stack.top?.takesBack() ?? false) || this.pop()
  }
}

export function mainRouter(): MainRouter {
  router ??= new MainRouter(initialLocation)
  return router
}

/** Opens a page and waits for what it is closed with. A second tap, within 2 s while the page is open, does nothing. */
export async function pushRouteByName<At extends PageLocation>(location: At, args?: ArgsAt<At>): Promise<unknown> {
  // All older screens open at one location, and a child may go from one to the next at once.
  const target = location === '/kiv' ? `${location} ${JSON.stringify(args)}` : location
  if (isRecentTap(target)) {
    await wait(1)
    return undefined
  }
  // Once the page is closed the guard ends: the child may tap another card at once.
  return pushRouteForResult(location, args).finally(rememberTap(target))
}

/** The same, without the guard against double taps. */
export function pushRouteForResult<At extends PageLocation>(location: At, args?: ArgsAt<At>): Promise<unknown> {
  return mainRouter().push(location, args).result
}

export function goToRoute<At extends PageLocation>(location: At, args?: ArgsAt<At>): void {
  mainRouter().go(location, args)
}

/** Replaces the page on top: whoever waits for its result gets that of the new one. */
export function replaceRoute<At extends PageLocation>(location: At, args?: ArgsAt<At>): void {
  mainRouter().replace(location, args)
}

export function popCurrentPage(result?: unknown): void {
  mainRouter().pop(result)
}

/**
 * Call this before work that takes a while and then opens a page. The given function tells whether the child is still
 * on the same page.
 */
export function whileHere(): () => boolean {
  const { stack } = mainRouter()
  const here = stack.front
  return () => stack.front === here
}

/** The page for a location. Where something is wrong with the location, it is a page that can be left. */
export function pageFor(location: string, args?: unknown): PageContent {
  const route = findRoute(location)
  if (typeof route === 'string') return errorPage(location, route)

  const parsedArgs = route.args ? safeParse(route.args, args) : { success: true as const, output: undefined }
  if (!parsedArgs.success) {
    const issues = flatten(parsedArgs.issues)
    print(`${route.path}: wrong argument: ${JSON.stringify(issues.nested ?? issues.root)}`)
    return errorPage(location, `${location} (参数错误)`)
  }
  const refusal = route.refusal?.(parsedArgs.output)
  if (refusal) notices.toast(refusal)
  return {
    name: route.path,
    key: pageKey(route.path, args),
    screen: refusal ? routeErrorPage(refusal, leave) : (screenAt(route.path) ?? plannedPage(route, leave)),
    args: parsedArgs.output,
    transition: route.transition ?? 'fadeScale',
    transitionMs: 200,
    seeThrough: route.seeThrough,
  }
}

const routes: readonly MainRoute[] = mainRoutes

function findRoute(location: string): MainRoute | string {
  let target = location
  for (let redirects = 0; redirects <= maxRedirects; redirects++) {
    const route = routes.find(({ path }) => path === target)
    if (!route) return `no routes for location: ${target}`
    if (!route.redirect) return route
    target = route.redirect()
  }
  return `too many redirects: ${location}`
}

/** The key of a page. A new "_reload" value gives another key, and so a fresh page at the same location. */
function pageKey(path: string, args: unknown): string {
  const reload = typeof args === 'object' && args !== null && '_reload' in args ? `_${args._reload}` : ''
  return path + reload
}

function errorPage(location: string, reason: string): PageContent {
  return {
    name: location,
    key: `error ${location}`,
    screen: routeErrorPage(`页面不存在: ${reason}`, leave),
    args: undefined,
    transition: 'fadeScale',
    transitionMs: 200,
  }
}

/** Closes the page on top; where it is the only one, the app begins anew, also when that is the one which failed. */
export function leave(): void {
  if (!mainRouter().pop()) mainRouter().go(initialLocation, { _reload: clock.now() })
}
