/*
 * Shares a child's picture book score as a web page in the chat app. Hosted books hand over JSON,
 * which is checked against `readBook` first; a message that doesn't fit makes the promise reject.
 * The exported functions all end in `sharePictureBookScore`, whose `sharedAt` holds off repeated
 * taps, whichever book they are for.
 */
import { number, object, parse, string, union } from 'valibot'
import { buildSettings } from '@/core/buildSettings'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { parseJson } from '@/core/net/parseJson'
import { AppState } from '@/core/startup/AppState'
import { UserAccount } from '@/core/user/UserAccount'
import { clock } from '@/platform/clock'
import { print } from '@/platform/log'
import { hasWeChat, shareWebPageToMoments } from './shareToChat'

const textOrNumber = union([string(), number()])
const readBook = object({ cover: string(), score: textOrNumber, stuBookID: textOrNumber })

const guardedMs = 2000
/**
 * Minus infinity makes the elapsed difference infinite, so the very first share passes the guard.
 */
let sharedAt = Number.NEGATIVE_INFINITY

interface ReadBook {
  /** The path of the book's cover on the resource host, from its "/" on. */
  cover: string
  score: string | number
  stuBookID: string | number
}

/** Shares the child's score for a book with all friends. False where the parent hasn't sent it. */
export async function sharePictureBookScore({ cover, score, stuBookID }: ReadBook): Promise<boolean> {
  if (clock.elapsed() - sharedAt < guardedMs) {
    print('重复点击::::::::::::::')
    return false
  }
  // Set before the first `await`, so that a second tap is refused while the first is still
  // waiting. It stays set when the share itself fails, but a missing chat app resets it, so the
  // next try needs no wait.
  sharedAt = clock.elapsed()
  if (!(await hasWeChat())) {
    sharedAt = Number.NEGATIVE_INFINITY
    return false
  }
  print(`分享小程序 ===============${stuBookID}  ${AppState.instance.userId}`)
  const nickname = UserAccount.instance.info?.nickname ?? ''
  const query = new URLSearchParams({ stuBookId: `${stuBookID}`, userName: nickname })
  return shareWebPageToMoments({
    address: `${buildSettings.webAddress}/listenbook/index.html?${query}`,
    title: `${nickname}宝宝在绘本跟读中获得了${score}分，点击一起挑战吧！`,
    picture: buildSettings.resourceAddress + cover,
  })
}

/** Shares the result of a hosted book, which comes as JSON. */
export async function sharePictureBookChallenge(message: string, report = true): Promise<boolean> {
  if (report) trackAnalyticsEvent('picture_book_share_click', { userID: AppState.instance.userId })
  return sharePictureBookScore(parse(readBook, parseJson(message)))
}

/**
 * Passes `report` as false, so that an invitation isn't counted as a plain share too.
 */
export function inviteToPictureBook(message: string): Promise<boolean> {
  trackAnalyticsEvent('picture_book_InvitationChallenge_click', { userID: AppState.instance.userId })
  return sharePictureBookChallenge(message, false)
}
