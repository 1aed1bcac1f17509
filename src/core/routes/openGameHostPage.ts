import { keepScreenAwake } from '@/platform/display'
import { debugLog, print } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { isRecentTap, rememberTap } from '../events/guardedTap'
import { UserAccount } from '../user/UserAccount'
import { hostedPage } from './hostedPage'
import { pushRouteByName } from './mainRouter'
import type { PageContent, PageStack } from './PageStack'
import { legacyScreen, screenAt } from './screenRegister'
import { plannedPage } from './standInPages'

/** What the page that shows a downloaded game gets. */
export interface GameHostArgs {
  /** The build's name, such as "lesson" or "xst". */
  path: string
  /** The query for the game. It has no token in it: the host page sends that to the game's own origin by message. */
  query: string
  /** The game's own sign-in, handed to it in the same way. */
  token?: string
}

/** Opens a downloaded game above the caller's page. With a `next` page, that one follows the game in place of all that lay below. */
export async function openGameHostPage(
  stack: PageStack,
  { path = '', query = '', token }: Partial<GameHostArgs>,
  next?: PageContent,
): Promise<unknown> {
  const { name, sex } = UserAccount.instance.student
  if (!name) return pushRouteByName('/Sex_stage')
  if (isRecentTap(`game ${path}`)) {
    print('重复点击：：：：：：：：：：：：：：：：')
    return undefined
  }
  const forget = rememberTap(`game ${path}`)
  const volume = appSettings.getNumber('bg_volume') ?? 0.3
  const child = encodeURIComponent(JSON.stringify({ name, sex }))
  const withChild = `${query}${query ? '&' : ''}userinfo=${child}&bgVolume=${volume}`
  return pushGameHostPage(stack, { path, query: withChild, token }, next).finally(forget)
}

async function pushGameHostPage(stack: PageStack, args: GameHostArgs, next?: PageContent): Promise<unknown> {
  const leave = () => stack.pop()
  const hosted = hostedPage(args)
  const page: PageContent = {
    name: 'game host',
    key: `game host ${args.path}?${args.query}`,
    screen: screenAt(legacyScreen(hosted.path)) ?? plannedPage({ path: args.path, shows: 'game' }, leave),
    args: hosted.args,
    transition: 'native',
    transitionMs: 300,
  }
  if (next) for (const { content } of stack.pages) debugLog(`route name::${content.name}`)
  const opened = next ? stack.replaceAll(page) : stack.push(page)
  const result = await opened.result.finally(keepScreenAwake())
  if (next) stack.push(next)
  return result
}
