/*
 * Turns a picture book's JSON message into a card for the chat app. Both entry points take the
 * same path: count the click, make sure that the chat app is there, check the message, then build
 * title, link and picture from it and the child's nickname.
 */
import { number, object, parse, string, union } from 'valibot'
import { chatApp } from '@/platform/chatApp'
import { print } from '@/platform/log'
import { buildSettings } from '../buildSettings'
import { trackAnalyticsEvent } from '../net/analytics'
import { parseJson } from '../net/parseJson'
import { notices } from '../notices'
import { AppState } from '../startup/AppState'
import { UserAccount } from './UserAccount'

/** False, with a word to the parent, on a device without the chat app. */
export async function ensureWeChatInstalled(): Promise<boolean> {
  const installed = await chatApp.installed()
  if (!installed) notices.toast('请先安装微信')
  return installed
}

const textOrNumber = union([string(), number()])
const readBook = object({ cover: string(), score: textOrNumber, stuBookID: textOrNumber })

/** For the hosted picture books: what the child has read, as their JSON. False where it can't be shared from here. */
export async function sharePictureBookChallenge(message: string, report = true): Promise<boolean> {
  const { userId } = AppState.instance
  if (report) trackAnalyticsEvent('picture_book_share_click', { userID: userId })
  if (!(await ensureWeChatInstalled())) {
    notices.toast('未安装微信！')
    return false
  }
  // Throws on a message that doesn't fit readBook, so the promise is then rejected and doesn't
  // resolve to false.
  const { cover, score, stuBookID } = parse(readBook, parseJson(message))
  print(`分享小程序 ===============${stuBookID}  ${userId}`)
  const nickname = UserAccount.instance.info?.nickname ?? ''
  // URLSearchParams escapes the nickname, which may hold characters that would break the address.
  const query = new URLSearchParams({ stuBookId: `${stuBookID}`, userName: nickname })
  return chatApp.share({
    title: `${nickname}宝宝在绘本跟读中获得了${score}分，点击一起挑战吧！`,
    address: `${buildSettings.webAddress}/listenbook/index.html?${query}`,
    picture: buildSettings.resourceAddress + cover,
  })
}

export function inviteToPictureBook(message: string): Promise<boolean> {
  trackAnalyticsEvent('picture_book_InvitationChallenge_click', { userID: AppState.instance.userId })
  // Without report, since an invitation is counted under its own event and not as a share too.
  return sharePictureBookChallenge(message, false)
}
