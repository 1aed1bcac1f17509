import { Router } from 'express'
import type { Services } from '../services'
import { signInByChat } from './signIn'

const page = `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>扫码登录</title>
<style>
  body { display: grid; place-content: center; justify-items: center; gap: 24px; height: 100vh; margin: 0;
    font: 24px sans-serif; color: #5b2b19; background: #fbf6ed }
  a { padding: 16px 40px; border-radius: 40px; color: #fff; background: #fd7f01; text-decoration: none }
</style>
<p>这里是测试服务器，没有二维码可以扫。</p>
<a id="scanned">当作已扫码</a>
<script>
  const parent = (localStorage.scannedBy ??= crypto.randomUUID?.() ?? String(Math.random()))
  document.getElementById('scanned').href = 'login/scanned?code=' + parent
</script>
`

/** Signing in by scanning a code: the page that shows it, and the one that it leads to, whose text is the sign-in. */
export function scanPages(services: Services): Router {
  const router = Router()
  router.get('/scan', (_request, response) => {
    response.type('html').send(page)
  })
  router.get('/login/scanned', ({ query: { code } }, response) => {
    if (typeof code === 'string' && code) response.json({ status: 0, result: signInByChat(code, services) })
    else response.json({ status: 1, msg: '请重新扫码' })
  })
  return router
}
