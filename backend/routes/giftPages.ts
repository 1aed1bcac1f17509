import express, { type Request, Router } from 'express'
import { safeParse } from 'valibot'
import { codeIn, phoneIn } from '../../src/ui/fields/phoneRules'
import { albums } from '../content'
import { Refusal } from '../http/endpoint'
import { phoneNumber } from '../http/fields'
import { pupilOf, shownToOthers } from '../ranking/Pupil'
import type { Services } from '../services'
import { packById } from '../words/packs'
import { findShared, receive, type Shared } from '../words/presents'
import { accountForPhone, checkCode, sendCode } from './signIn'
import { smallPage } from './smallPage'

/**
 * The page behind the code on a friend's poster. A parent signs in there as in the app, with phone and SMS code, and
 * then the child finds the words among its presents.
 */
export function giftPages(services: Services): Router {
  const router = Router()
  router.use(express.urlencoded({ extended: false, limit: '2kb' }))
  router.get('/', ({ query }, response) => {
    const gift = findGift(query.id, services)
    response.type('html').send(gift ? page(gift, askPhone()) : gone)
  })
  router.post('/', (request, response) => {
    const gift = findGift(request.query.id, services)
    response.type('html').send(gift ? page(gift, answerTo(gift, request, services)) : gone)
  })
  return router
}

interface Gift extends Shared {
  title: string
  cover: string
}

function findGift(code: unknown, { accounts }: Services): Gift | undefined {
  const shared = typeof code === 'string' && findShared(code, accounts)
  if (!shared) return undefined
  const { type, id } = shared.present
  const title = type === 'pack' ? packById(id)?.pack.title : albums.find(album => album.id === id)?.title
  return title === undefined ? undefined : { ...shared, title, cover: `/resources/words/${type}-${id}.webp` }
}

/** The form's next step, as HTML. */
function answerTo(gift: Gift, request: Request, services: Services): string {
  const sent: Record<string, unknown> = request.body ?? {}
  const typed = `${sent.phone ?? ''}`
  const { success, output: phone } = safeParse(phoneNumber, phoneIn(typed))
  if (!success || typeof phone !== 'string') return askPhone(typed, '手机号码格式不正确')
  try {
    if (typeof sent.code !== 'string') {
      sendCode(phone, request, services)
      return askCode(phone)
    }
    checkCode(phone, codeIn(sent.code), request, services)
  } catch (error) {
    if (error instanceof Refusal) return askCode(phone, error.message)
    throw error
  }
  const friend = accountForPhone(phone, undefined, services)
  receive(friend, gift)
  services.accounts.save(friend)
  return '<p>收到啦！打开 App 里的“我的单词”，礼物在等你。</p><a href="/">打开</a>'
}

const askPhone = (typed = '', problem = '') =>
  `<form method="post"><p role="alert">${problem}</p>
  <input name="phone" type="tel" value="${asText(typed)}" placeholder="手机号" aria-label="手机号" required>
  <button>获取验证码</button></form>
  <small>手机号只用来登录，礼物会放进账号里</small>`

/**
 * The form for the code, with a way to ask for another one: a code may be late, wrong too often, or sent to a mistyped
 * number.
 */
const askCode = (phone: string, problem = '') =>
  `<p>验证码已发送到${phone}</p>
  <form method="post"><p role="alert">${problem}</p><input name="phone" type="hidden" value="${phone}">
  <input name="code" inputmode="numeric" autocomplete="one-time-code" placeholder="验证码"
    aria-label="验证码" required autofocus>
  <button>收下</button></form>
  <form method="post"><input name="phone" type="hidden" value="${phone}"><button class="quiet">重新获取验证码</button></form>
  <a class="quiet" href="">换个手机号</a>`

function page({ giver, title, cover }: Gift, inner: string): string {
  const { nickname } = shownToOthers(pupilOf(giver))
  return framed(`<img src="${cover}" alt=""><h1>${asText(title)}</h1><p>${asText(nickname)}送给你的单词</p>${inner}`)
}

const framed = (inner: string) => smallPage('送你的单词', inner)

const gone = framed('<p>这份礼物已经不在了，请朋友再分享一次。</p>')

/** A text as HTML. Names are written by children, and may hold anything. */
const asText = (text: string) => text.replace(/[&<>"']/g, letter => `&#${letter.charCodeAt(0)};`)
