import { randomBytes } from 'node:crypto'
import { type Request, Router } from 'express'
import { svgDocument } from '../../design/art'
import { hostOf } from '../http/hostOf'
import type { Account } from '../model/account'
import { qrCode } from '../resources/qrCode'
import type { Services } from '../services'
import { smallPage } from './smallPage'

/** The contacts that a parent's phone finds behind a QR code. */
const contacts = {
  follow: {
    title: '公众号',
    offer: '孩子学了什么，测试考得怎样，这里都会告诉您。',
    accept: '关注公众号',
    done: '已关注，谢谢您！',
  },
  teacher: {
    title: '林老师',
    offer: '我是林老师，学英语有问题，随时问我。',
    accept: '加老师',
    done: '已添加，谢谢您！',
  },
}
type Contact = keyof typeof contacts

/** The path of the page behind a QR code. Nobody can guess it, and it says nothing about the child. */
export function contactPath(child: Account, contact: Contact): string {
  child[contact] ??= { code: randomBytes(9).toString('base64url'), done: false }
  return `/${contact}/${child[contact].code}`
}

/** The path of a QR code's picture. */
export const codePath = (child: Account, contact: Contact): string => `${contactPath(child, contact)}.svg`

export function contactPages(contact: Contact, { accounts }: Services): Router {
  const { title, offer, accept, done } = contacts[contact]
  const page = (inner: string) => smallPage(title, inner)
  const thanks = page(`<p>${done}</p>`)
  const question = page(`<p>${offer}</p><form method="post"><button>${accept}</button></form>`)
  const gone = page('<p>这个二维码已经失效，请在 App 里重新打开。</p>')

  const router = Router()
  const childOf = ({ params: { code } }: Request<{ code: string }>) =>
    accounts.find(child => child[contact]?.code === code)

  router.get('/:code.svg', (request, response) => {
    const address = `${hostOf(request)}/${contact}/${request.params.code}`
    response.type('svg').send(svgDocument(400, 400, qrCode(address, 400)))
  })
  router.get('/:code', (request, response) => {
    const found = childOf(request)?.[contact]
    if (!found) response.type('html').send(gone)
    else response.type('html').send(found.done ? thanks : question)
  })
  router.post('/:code', (request, response) => {
    const child = childOf(request)
    if (child?.[contact]) {
      child[contact].done = true
      accounts.save(child)
    }
    response.type('html').send(child ? thanks : gone)
  })
  return router
}
