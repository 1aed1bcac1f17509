/*
 * Follows a signed-in child through the home page, the course map, the islands and the pages that
 * open from them. Each journey opens the app with a phone number of its own, so that progress made
 * in one never shows in another. Where progress is needed without playing a lesson, the backend is
 * told of it through backstage, and the page then has to load its data anew. Loading errors are
 * made by routes, which have to be in place before the request and are taken away again to show
 * that the app recovers.
 */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { backstage, hearAboutIslands, type Journey, node, onPage, openAs, tap, tapBesideThumb } from './journey'

const home = '/basiclevels_stage'
/**
 * The state is matched by its beginning, so "LOCKED" also finds "LOCKED_NO_PLAN", while the longer
 * name finds only that one. Cards in a turn that is inert are left out, because old and new cards
 * can be there together while a level changes.
 */
const card = (page: Page, state: string) =>
  page
    .locator(
      `[data-page="${home}"] [data-turn]:not([inert]) [data-card][data-state^="${state}"] [data-node^="complevel"]`,
    )
    .first()
/** Waits until new cards have slid in one after the other, and the old ones are gone. */
const still = (page: Page) =>
  page.locator(':root:not([data-moving]):not(:has([data-turn="coming"], [data-turn="going"]))').waitFor()
/**
 * Unlike for cards, the state must match in full here.
 */
const step = (page: Page, state: string) =>
  page.locator(`[data-page]:not([inert]) [data-step="${state}"] [data-node="comptask1"]`).first()
/**
 * Reads the text as it is now, without waiting for a change, so callers first wait for whatever
 * shows that the change is over or has failed.
 */
const level = (page: Page) => node(page, 'level_1').innerText()

export const journeys: Journey[] = [
  {
    name: 'home: a locked card says why, an open one leads on and back',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), home)
      await tap(card(page, 'LOCKED'))
      await page.getByText('前面还有课程未完成，需按顺序完成学习才能解锁').waitFor()
      await tapBesideThumb(page.getByRole('button', { name: '知道了' }))
      await page.locator('.popup').waitFor({ state: 'detached' })

      // This card neither shakes nor beats.
      const other = page.locator('[data-card]').nth(2)
      // Measured before the child leaves, to be compared after the way back: the row must stand
      // where it stood.
      const box = await other.boundingBox()
      await tap(card(page, 'STUDYING'))
      await onPage(page, '/course_stage')
      await tap(step(page, 'locked'))
      await tap(node(page, 'goals'))
      await page.getByText('学习目标').waitFor()
      await tap(page.locator('.popup [data-node="close"]'))
      await tap(node(page, 'btn_back'))
      await onPage(page, home)
      // The two fallbacks differ on purpose: if neither box could be measured, 0 against 1 would
      // fail instead of passing as equal.
      assert.equal(Math.round((await other.boundingBox())?.x ?? 0), Math.round(box?.x ?? 1))
    },
  },
  {
    name: 'home: a course finished in an earlier level leaves the child in that level',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), home, 'far')
      await page.getByText('Level 8', { exact: true }).waitFor()
      await tap(node(page, 'frame_2090052690'))
      await page.getByText('Level 7', { exact: true }).waitFor()
      await still(page)
      await tap(card(page, 'DONE'))
      await onPage(page, '/course_stage')
      await tap(step(page, 'done'))
      await onPage(page, '/teach_page')
      // Listening starts before the page is left, since the answer could otherwise arrive before
      // anyone waits for it. The level in its address shows that the home page asks for level 7
      // again, not for level 8, where the child's progress is.
      const courses = page.waitForResponse(/courseList/)
      await page.evaluate(() => window.moq?.pop(true))
      assert.match((await courses).url(), /levelId=7/)
      await onPage(page, home)
      assert.equal(await level(page), 'Level 7')
    },
  },
  {
    name: 'islands: each can be tapped, and behind the clouds lies the one of the youngest',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), '/choose_page')
      await hearAboutIslands(page)
      // A trial click waits until the island could be clicked and nothing covers it, but doesn't
      // click. So all four can be tried without leaving the page.
      for (const island of ['jctpd', 'kyjjd', 'dcxxd', 'kyqmd']) await node(page, island).click({ trial: true })
      await node(page, 'kyqmd').click()
      await onPage(page, '/kiv')
      await page.getByText('Hello, Moq!').waitFor()
      await page.locator('.clouds').waitFor({ state: 'hidden' })
    },
  },
  {
    name: 'home: drawn past its end, the row of courses leads to the next level',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), home)
      await card(page, 'STUDYING').waitFor()
      assert.equal(await level(page), 'Level 1')
      const next = page.getByText('Level 2', { exact: true })
      // One pull may only scroll the row, so it is drawn up to six times, and no more once the
      // next level shows. The 15 steps make the mouse travel as in a real drag instead of jumping.
      for (let pull = 0; pull < 6 && !(await next.isVisible()); pull++) {
        await page.mouse.move(1050, 250)
        await page.mouse.down()
        await page.mouse.move(40, 250, { steps: 15 })
        await page.mouse.up()
      }
      await next.waitFor()
      await still(page)
      const first = await page.locator('[data-card]').first().boundingBox()
      // A row that kept its old scroll position would have its first card further left, or off the
      // screen.
      assert.ok(first && first.x > 200, 'the new level begins at its start')
    },
  },
  {
    name: 'course map: course by course over the end of a level, where it fails to load at first, and back to the jetty',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), home, 'far')
      await tap(node(page, 'level_sign'))
      await onPage(page, '/home_stage')
      // The pager can hold several pages, and only the one in front isn't inert. A locator is
      // looked up anew at each use, so this one follows the child from course to course.
      const here = page.locator('.pager-page:not([inert])')
      await here.getByText('L-2:The Cooking Contest').waitFor()
      await tap(node(page, 'following'))
      await here.getByText('L-3:').waitFor()
      // The wheel turns whatever lies under the mouse, so the mouse goes over the map first.
      await page.mouse.move(552, 300)
      await page.mouse.wheel(0, 400)
      await here.getByText('Unit 2').waitFor()
      await here.locator('[data-step^="LOCKED"]').first().click()
      await page.getByRole('button', { name: '知道了' }).click()
      await page.locator('.popup').waitFor({ state: 'detached' })

      // L-3 is the last course of level 8, so the next step needs the list of level 9. While that
      // fails, the child stays in level 8; once the route is gone, the same button leads on.
      const list = '**/v1/userCourse/courseList*'
      await page.route(list, route => route.fulfill({ status: 500, body: 'no' }))
      const answer = page.waitForResponse(list)
      await tap(node(page, 'following'))
      await answer
      assert.equal(await level(page), 'Level 8')
      await page.unroute(list)
      await tap(node(page, 'following'))
      await page.getByText('Level 9', { exact: true }).waitFor()
      await tap(node(page, 'frame_1171278440'))
      await here.getByText('L-2:The Cooking Contest').waitFor()
      await tap(node(page, 'btn_back'))
      await onPage(page, home)

      await openAs(page, address, newPhone(), '/home_stage')
      await tap(node(page, 'frame_1171278701'))
      await here.getByText('L-1:').waitFor()
    },
  },
  {
    name: 'course map: who has learnt enough for a day goes on there on the next morning',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      // Stands in for a return to the app. The backend's changes don't reach the open page by
      // themselves, so this follows each backstage call.
      const comeBack = () => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
      const here = page.locator('.pager-page:not([inert])')
      await openAs(page, address, phone, '/home_stage', 'far')
      await here.getByText('L-2:').waitFor()
      await tap(node(page, 'following'))
      await here.getByText('L-3:').waitFor()
      await page.mouse.move(552, 300)
      await page.mouse.wheel(0, 400)
      await here.getByText('Unit 2').waitFor()
      await backstage(address, 'learn', { phone, cards: 2 })
      await comeBack()
      await here.locator('[data-step="LOCKED_FULL_TODAY"]').click()
      await page.getByText('今天的学习任务都完成了，明天再来吧').waitFor()
      await page.getByRole('button', { name: '知道了' }).click()

      await backstage(address, 'days', { phone })
      await comeBack()
      await here.locator('[data-step="STUDYING"]').waitFor()
    },
  },
  {
    name: 'course map: the last course of a level brings a certificate, once',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      const here = page.locator('.pager-page:not([inert])')
      await openAs(page, address, phone, '/home_stage', 'far')
      await here.getByText('L-2:').waitFor()
      await backstage(address, 'learn', { phone })
      await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
      await tap(node(page, 'next'))
      // The same course is opened twice. In the first round it is learnt, and a popup has to be
      // closed before the map is back. In the second it is already done, and the map must come
      // back with no popup between.
      for (const state of ['current', 'done']) {
        await here.getByText('L-3:').waitFor()
        await tap(here.locator(`[data-step="${state}"] [data-node="comptask1"]`).first())
        await onPage(page, '/teach_page')
        if (state === 'current') await backstage(address, 'learn', { phone })
        await page.evaluate(() => window.moq?.pop(true))
        if (state === 'current') await tap(page.locator('.popup [data-node="go_on"]'))
        await onPage(page, '/home_stage')
      }
      // Counting doesn't wait, so it comes after the map is on top.
      assert.equal(await page.locator('.popup [data-node="certificate"]').count(), 0)
    },
  },
  {
    name: 'home: a level that fails to load leaves the old one standing',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), home)
      await card(page, 'STUDYING').waitFor()
      await page.route('**/v1/stuLesson2/courseList*', route => route.fulfill({ status: 500, body: 'no' }))
      await tap(node(page, 'frame_2090052691'))
      await page.locator('.toast').first().waitFor()
      // The mask stays in the document when it isn't shown, so waiting for it to be visible would
      // never end.
      await page.locator('.loading-mask[data-shown="false"]').waitFor({ state: 'attached' })
      assert.equal(await level(page), 'Level 1')

      // A server that never answers holds up the child for a few seconds only.
      await page.route('**/v1/stuLesson2/courseList*', () => {})
      // The newest route wins over the one that answers 500, and as its handler does nothing, the
      // request stays open until the child takes the way out.
      await tap(node(page, 'frame_2090052691'))
      await page.locator('.loading-mask .way-out').click()
      assert.equal(await level(page), 'Level 1')
      // Without a handler given, this removes both routes for the address.
      await page.unroute('**/v1/stuLesson2/courseList*')
      await tap(node(page, 'frame_2090052691'))
      await page.getByText('Level 2', { exact: true }).waitFor()
    },
  },
  {
    name: 'home: without its first courses it can be asked again',
    async run({ page, address, newPhone }) {
      // Set before the page opens, so that the very first request for courses fails.
      await page.route('**/v1/stuLesson2/courseList*', route => route.fulfill({ status: 500, body: 'no' }))
      await openAs(page, address, newPhone(), home)
      await node(page, 'act').waitFor()
      await page.unroute('**/v1/stuLesson2/courseList*')
      await tap(node(page, 'act'))
      await card(page, 'STUDYING').waitFor()
    },
  },
  {
    name: 'home: a day without lessons in the plan is a day off, until the plan has it again',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), home)
      await card(page, 'STUDYING').waitFor()
      // The list starts with Monday, but getDay counts from Sunday as 0, so adding 2 gives the day
      // three days ahead. On a Wednesday, getDay is 3 and today's index 2; the result is 5,
      // Saturday. Being a day off through another time zone therefore never hits today.
      const days = ['周一', '周二', '周三', '周四', '周五', '周六', '周日']
      // A day that isn't today wherever this test runs.
      const farDay = (new Date().getDay() + 2) % 7
      const changeDays = async () => {
        await page.getByRole('button', { name: '日历' }).click()
        await onPage(page, '/StudyPlanThird_stage')
        await page.getByText('修改计划').click()
        await page.getByText('下一步').click()
        await onPage(page, '/StudyPlanScond_stage')
        // A click flips a day, so the first call takes six days out of the plan and the second
        // puts them back. The far day is left alone and stays in the plan.
        for (const [index, day] of days.entries()) if (index !== farDay) await page.getByText(day).click()
        await page.getByText('保存').click()
        await onPage(page, '/StudyPlanThird_stage')
        await tap(node(page, 'btn_back'))
        await onPage(page, home)
      }
      await changeDays()
      await tap(card(page, 'LOCKED_NO_PLAN'))
      await page.getByText('今天没有安排学习计划哦').waitFor()
      await page.getByRole('button', { name: '知道了' }).click()
      await changeDays()
      await card(page, 'STUDYING').waitFor()
    },
  },
  {
    name: 'home: what was learnt today stands in the notes, and counts for the days in a row',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, home)
      await backstage(address, 'learn', { phone })
      await page.getByRole('button', { name: '笔记' }).click()
      await page.getByText('完成了新任务：Hello, Moq!').waitFor()
      await tap(node(page, 'btn_back'))
      await page.getByRole('button', { name: '我的' }).click()
      await page.getByText('1天').click()
      await page.getByText('7天连学挑战').waitFor()
      await page.locator('.challenge-month [data-today="true"] .done').waitFor()

      // A child that taps twice leaves only one page.
      await node(page, 'btn_back').evaluate(async back => {
        const { x, y, width, height } = back.getBoundingClientRect()
        const clientX = x + width / 2
        const clientY = y + height / 2
        for (const _ of ['first', 'second']) {
          const finger = new MouseEvent('click', { clientX, clientY, detail: 1, bubbles: true })
          document.elementFromPoint(clientX, clientY)?.dispatchEvent(finger)
          await Promise.resolve()
        }
      })
      // Had both clicks counted, the child would be back on the home page.
      await onPage(page, '/user_stage')
    },
  },
]
