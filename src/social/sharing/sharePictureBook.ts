import { number, object, parse, string, union } from 'valibot'
import { buildSettings } from '@/core/buildSettings'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { parseJson } from '@/core/net/parseJson'
import { notices } from '@/core/notices'
import { AppState } from '@/core/startup/AppState'
import { UserAccount } from '@/core/user/UserAccount'
import { clock } from '@/platform/clock'
import { print } from '@/platform/log'
import { shareWebPageToMoments } from './shareToChat'

const textOrNumber = union([string(), number()])
const readBook = object({ cover: string(), score: textOrNumber, stuBookID: textOrNumber })

const guardedMs = 2000
let sharedAt = Number.NEGATIVE_INFINITY

/** At the end of a picture book: what the child has read, as the book's JSON. False where it wasn't shared. */
export async function sharePictureBookChallenge(message: string, report = true): Promise<boolean> {
  const { userId } = AppState.instance
  if (clock.now() - sharedAt < guardedMs) {
    print('重复点击::::::::::::::')
    return false
  }
  sharedAt = clock.now()
  if (report) trackAnalyticsEvent('picture_book_share_click', { userID: userId })
  const { cover, score, stuBookID } = parse(readBook, parseJson(message))
  print(`分享小程序 ===============${stuBookID}  ${userId}`)
  const nickname = UserAccount.instance.info?.nickname ?? ''
  const query = new URLSearchParams({ stuBookId: `${stuBookID}`, userName: nickname })
  const done = notices.showLoadingMask()
  try {
    return await shareWebPageToMoments({
      address: `${buildSettings.webAddress}/listenbook/index.html?${query}`,
      title: `${nickname}宝宝在绘本跟读中获得了${score}分，点击一起挑战吧！`,
      picture: buildSettings.resourceAddress + cover,
    })
  } finally {
    done()
  }
}

export function inviteToPictureBook(message: string): Promise<boolean> {
  trackAnalyticsEvent('picture_book_InvitationChallenge_click', { userID: AppState.instance.userId })
  return sharePictureBookChallenge(message, false)
}
