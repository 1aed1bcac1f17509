import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import {
  backstage,
  codeFor,
  enterAsGuest,
  hearAboutIslands,
  type Journey,
  node,
  onPage,
  openAs,
  secretsKept,
  tap,
} from './journey'

const home = '/basiclevels_stage'
const card = (page: Page, state: string) => page.locator(`[data-page="${home}"] [data-card][data-state^="${state}"]`)

async function agreeAsGuardian(page: Page): Promise<void> {
  await node(page, 'bt_监护人同意').click()
  await onPage(page, '/one_key_login')
}

/** Fills in the phone number and asks for the code, which the caller then types. */
async function askForCode(page: Page, phone: string): Promise<void> {
  await page.getByLabel('手机号').fill(phone)
  await node(page, 'get_code').click()
  await page.getByText('验证码已发送，注意查收').waitFor()
}

async function signIn(page: Page, address: string, phone: string): Promise<void> {
  await askForCode(page, phone)
  await page.getByLabel('验证码').fill(await codeFor(address, phone))
}

async function answer(page: Page, question: string, name: string): Promise<void> {
  await onPage(page, question)
  await node(page, name).click()
  await node(page, 'next').click()
}

export const journeys: Journey[] = [
  {
    name: 'account: a new child is home at the level that it chose after consent, a code and six questions, and stays there',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      const asked: string[] = []
      page.on('request', request => {
        const { origin, pathname } = new URL(request.url())
        if (`${origin}/` !== address || /^\/(v1|appEvent|resources)/.test(pathname)) asked.push(request.url())
      })
      await page.goto(address)
      await node(page, '《隐私政策》').click()
      await page.getByText('应用不会向任何服务器发送信息').waitFor()
      await page.getByText('我知道了').click()
      assert.deepEqual(asked, [], 'nothing is asked of any server before consent')
      await agreeAsGuardian(page)

      // The field has the focus, so that a parent can type at once.
      await page.locator('[aria-label="手机号"]:focus').waitFor()
      await askForCode(page, phone)
      const code = await codeFor(address, phone)
      await page.getByLabel('验证码').fill(code === '000000' ? '111111' : '000000')
      await page.getByRole('button', { name: '同意', exact: true }).click()
      await page.getByText('验证码错误').waitFor()
      await page.getByLabel('验证码').fill(`【Moq】您的验证码是${code}，5分钟内有效`)

      await answer(page, '/Sex_stage', 'boy')
      await onPage(page, '/Name_stage')
      await page.getByLabel('英文名').fill('leo')
      await node(page, 'next').click()
      await onPage(page, '/birthday_stage')
      await page.getByRole('option', { name: '2025' }).click()
      await node(page, 'frame_11712785114').click()
      await answer(page, '/Age_stage', 'age_3')
      await answer(page, '/Englevel_stage', 'level_1')
      await answer(page, '/Purpose_stage', 'purpose_1')
      await onPage(page, '/LearnStart_stage')
      await node(page, 'level_5').click()
      await node(page, 'frame_1171278700').click()
      await onPage(page, home)
      await card(page, 'STUDYING').waitFor()

      await page.goto(address)
      await onPage(page, home)
      await card(page, 'STUDYING').waitFor()
      assert.equal(await node(page, 'level_1').innerText(), 'Level 5')
    },
  },
  {
    name: 'account: a guest binds a phone later and keeps what it has learnt',
    async run({ page, address, newPhone }) {
      let guest: unknown
      page.on('response', async response => {
        if (response.url().endsWith('/v1/login/appGuest')) guest = (await response.json()).result.id
      })
      await enterAsGuest(page, address)
      await hearAboutIslands(page)
      await node(page, 'kyjjd').click()
      await card(page, 'STUDYING').waitFor()
      assert.equal(await card(page, 'DONE').count(), 0)
      await backstage(address, 'learn', { id: guest, cards: 2 })

      await node(page, 'frame_1171278392').click()
      await page.getByText('绑定手机号').click()
      await onPage(page, '/one_key_login')
      await signIn(page, address, newPhone())
      await card(page, 'STUDYING').waitFor()
      assert.equal(await card(page, 'DONE').count(), 2)
    },
  },
  {
    name: 'account: a sign-in that ended elsewhere leaves nothing of the child',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, '/lxhd_pack', 'mid')
      await tap(node(page, 'topleft'))
      await backstage(address, 'signOut', { phone })
      await tap(page.getByRole('button', { name: '立即兑换' }))
      await page.getByText('请重新登录！').waitFor()
      await onPage(page, '/one_key_login')
      await page.locator('.popup').waitFor({ state: 'detached' })
      await page.getByLabel('手机号').waitFor()
      // Only the consent of a guardian is left besides the key.
      assert.deepEqual(await secretsKept(page), ['key', 'secret:privacy2'])

      await signIn(page, address, newPhone())
      await page.getByRole('button', { name: '同意', exact: true }).click()
      await onPage(page, '/Sex_stage')
      assert.equal(await node(page, 'girl_chosen').count(), 0)
      await answer(page, '/Sex_stage', 'girl')
      await onPage(page, '/Name_stage')
      assert.equal(await page.getByLabel('英文名').inputValue(), '')
    },
  },
  {
    name: 'account: a sign-in waits for a lost network and goes on',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await page.goto(address)
      await agreeAsGuardian(page)
      await node(page, 'agree').click()
      await askForCode(page, phone)
      const code = await codeFor(address, phone)
      await page.context().setOffline(true)
      await page.getByLabel('验证码').fill(code)
      await page.getByText('网络断开，等待网络恢复').waitFor()
      await page.context().setOffline(false)
      await page.getByText('网络恢复，重新尝试请求').waitFor()
      await onPage(page, '/Sex_stage')
    },
  },
  {
    name: 'account: the on-screen keyboard hides no field',
    async run({ page, address }) {
      await page.goto(`${address}#/phone_login`)
      const code = page.getByLabel('验证码')
      await code.click()
      await page.waitForFunction(() => !document.querySelector('.page')?.getAnimations().length)
      const before = await code.boundingBox()
      await page.setViewportSize({ width: 1104, height: 290 })
      await page.waitForFunction(() => document.activeElement?.closest('.page')?.matches('[style*="translate"]'))
      const now = await code.boundingBox()
      assert.ok(before && now && now.y > 0 && now.y + now.height < 290, 'the field stands above the keyboard')
      assert.equal(now.height, before.height, 'and is as large as before')
    },
  },
]
