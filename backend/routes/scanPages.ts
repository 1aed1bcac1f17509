import { Router } from 'express'
import type { Services } from '../services'
import { signInByChat } from './signIn'
import { smallPage } from './smallPage'

const page = smallPage(
  '扫码登录',
  `<p>这里是测试服务器，没有二维码可以扫。</p>
<a id="scanned">当作已扫码</a>
<script>
  const parent = (localStorage.scannedBy ??= crypto.randomUUID?.() ?? String(Math.random()))
  document.getElementById('scanned').href = 'login/scanned?code=' + parent
</script>`,
)

/**
 * Pages for signing in with a QR code: the one that shows the code, and the one that it leads to, whose text is the
 * sign-in.
 */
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
