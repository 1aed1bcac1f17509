import { randomBytes } from 'node:crypto'
import { type Request, Router } from 'express'
import { svgDocument } from '../../design/art'
import type { Account } from '../model/account'
import { qrCode } from '../resources/qrCode'
import type { Services } from '../services'

/** The picture of a code that nobody can guess, and that says nothing about the child. */
export function followCodePath(child: Account): string {
  child.follow ??= { code: randomBytes(9).toString('base64url'), done: false }
  return `/follow/${child.follow.code}.svg`
}

/** The official account, as a parent's phone finds it behind the code. */
export function followPages({ accounts }: Services): Router {
  const router = Router()
  const childOf = ({ params: { code } }: Request<{ code: string }>) =>
    accounts.find(({ follow }) => follow?.code === code)

  router.get('/:code.svg', (request, response) => {
    const address = `${request.protocol}://${request.get('host')}/follow/${request.params.code}`
    response.type('svg').send(svgDocument(400, 400, qrCode(address, 400)))
  })
  router.get('/:code', (request, response) => {
    const child = childOf(request)
    response.type('html').send(page(child?.follow?.done ? followed : child ? question : gone))
  })
  router.post('/:code', (request, response) => {
    const child = childOf(request)
    if (child?.follow) {
      child.follow.done = true
      accounts.save(child)
    }
    response.type('html').send(page(child ? followed : gone))
  })
  return router
}

const question =
  '<p>孩子学了什么，测试考得怎样，这里都会告诉您。</p><form method="post"><button>关注公众号</button></form>'
const followed = '<p>已关注，谢谢您！</p>'
const gone = '<p>这个二维码已经失效，请在 App 里重新打开。</p>'

const page = (inner: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>公众号</title>
<style>
  body { display: grid; place-content: center; justify-items: center; gap: 24px; min-height: 100vh; margin: 0 24px;
    text-align: center; font: 20px sans-serif; color: #5b2b19; background: #fbf6ed }
  button { padding: 14px 40px; border: 0; border-radius: 40px; font: inherit; color: #fff; background: #d96a00 }
</style>
${inner}
`
