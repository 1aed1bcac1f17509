/*
 * Follows a child's word packs over several tablets. The first tablet chooses a pack and gets some
 * words behind it, a second one with the same phone must find that progress, and the poster shared
 * there is scanned by a friend's camera and from the album. The helpers below hold the steps that
 * repeat, and each ends or begins on a known page so that they can follow one another.
 */
import assert from 'node:assert/strict'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { launchChromium } from '../../tools/chromium'
import {
  backstage,
  hearAboutIslands,
  type Journey,
  longestStepMs,
  node,
  onPage,
  openAs,
  tap,
  untilItOpensAgain,
} from './journey'

export const journeys: Journey[] = [
  {
    name: 'words: a child chooses a pack, finds it on another tablet too, and what it forgets comes back on its day',
    async run({ page, address, otherTablet, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, '/choose_page')
      await hearAboutIslands(page)
      await tap(node(page, 'dcxxd'))
      await onPage(page, '/album_stage')
      await page.getByText('启蒙第一步').click()
      await onPage(page, '/wordspack_stage')
      await tap(page.getByText('数一数'))
      // The first pack tapped is refused and the page stays, so the next tap chooses another from
      // the same list.
      await page.locator('.refused').waitFor()
      await tap(page.getByText('彩虹与形状'))
      await onPage(page, '/beatswords_stage')
      await page.getByText('0/18').waitFor()

      await backstage(address, 'words', { phone, words: 10, wrong: 1 })
      await backstage(address, 'days', { phone })
      await tap(node(page, 'frame_1171276280'))
      await onPage(page, '/record_stage')
      const rows = page.locator('[data-node="comprecorditem"]')
      await rows.nth(1).waitFor()
      // In both rows the first number is the sum of the next two: 2 is 1 and 1, 1 is 1 and 0. The
      // word with a mistake is due today and stands first, the other a day later.
      assert.match(await rows.nth(0).innerText(), /red\s+2\s+1\s+1\s+今天/)
      assert.match(await rows.nth(1).innerText(), /1\s+1\s+0\s+1天后/)

      const other = await otherTablet()
      await other.goto(`${address}?as=${phone}#/choose_page`)
      await onPage(other, '/choose_page')
      await hearAboutIslands(other)
      await tap(node(other, 'dcxxd'))
      // The same button led to the albums on the first tablet. Here it leads straight to the pack,
      // as one is already chosen.
      await onPage(other, '/beatswords_stage')
      await other.getByText('10/18').waitFor()
      await node(other, 'frame_1171276281').click()
      // 10 of 18 words are known by now, which leaves 8.
      await other.getByText('未知8').click()
      await other.getByText('全部18').waitFor()
      await tap(node(other, 'btn_back'))
      await onPage(other, '/beatswords_stage')
      await node(other, 'my_words').click()
      await other.getByText('恭喜你，专辑已领取成功！').waitFor()
      await takeFirstSteps(other)
      await tap(other.getByText('下一步'))

      // The friend who guards the words calls for those that are due for review.
      await tap(node(other, 'frame_1171279446'))
      await leaveGame(other)

      await tap(node(other, 'share'))
      // The download is awaited before the click that starts it. The same promise gives the file
      // for the album further down.
      const poster = other.waitForEvent('download')
      await other.locator('.popup [data-node="frame_1171275652"]').click()
      assert.equal((await poster).suggestedFilename(), '去动物园.png')
      await other.getByText('成功保存到相册中').waitFor()
      // The friend's camera sees this page as it is, with the poster still open. It has to be a
      // JPEG, as the film for the camera is made of such pictures.
      await holdBeforeCamera(
        await other.screenshot({ type: 'jpeg', clip: { x: 0, y: 0, width: 1104, height: 620 } }),
        async friend => {
          // The friend has a phone of its own, so the first scan brings a new pack and only the
          // second finds the words already there.
          await openAs(friend, address, newPhone(), '/beat_mywords')
          await takeFirstSteps(friend)
          await node(friend, 'scan').click()
          await friend.getByText('恭喜你，单词包已领取成功！').waitFor()
          await tap(node(friend, 'accept'))
          await untilItOpensAgain(friend)
          await node(friend, 'scan').click()
          await friend.getByText('这些单词你已经有啦！').waitFor()
        },
      )
      await other.mouse.click(60, 500)
      await scanFromAlbum(other, await (await poster).path())
      await other.getByText('这些单词你已经有啦！').waitFor()
      await untilItOpensAgain(other)
      // This picture holds no code of a pack. Its path counts from the folder in which the
      // journeys are started.
      await scanFromAlbum(other, 'docs/home.png')
      await other.getByText('没有找到单词包的二维码，请换一张试试').waitFor()

      await node(other, 'frame_1171275682').click()
      await other.getByText('动物邻居').click()
      await other.getByText('请先学完该专辑中的前一个单词包才能解锁哦!').waitFor()
    },
  },
]

/** Takes the first present, begins the first round, and leaves it again. */
async function takeFirstSteps(page: Page): Promise<void> {
  await tap(node(page, 'accept'))
  await page.getByText('欢迎来到dazi').waitFor()
  await tap(node(page, 'frame_1171278700'))
  await onPage(page, '/beat_words')
  await node(page, 'frame_1171278751').click()
  await leaveGame(page)
}

/** Leaves the game as soon as there is something to hit. */
async function leaveGame(page: Page): Promise<void> {
  await onPage(page, '/beat_words')
  // A round may begin with either of the two, and `first` keeps the locator valid if several are
  // there.
  await page.locator('.answer-drum, .microphone').first().waitFor()
  await tap(node(page, 'pause'))
  await tap(page.getByText('退出游戏'))
  await onPage(page, '/beat_mywords')
}

async function scanFromAlbum(page: Page, picture: string): Promise<void> {
  await node(page, 'scan').click()
  // The wait for the file dialog has to begin before the click that opens it.
  const album = page.waitForEvent('filechooser')
  await node(page, 'frame_1171276037').click()
  await (await album).setFiles(picture)
}

/** Opens a tablet whose camera sees nothing but this picture. */
async function holdBeforeCamera(picture: Buffer, use: (tablet: Page) => Promise<void>): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), 'moq-camera-'))
  const film = join(folder, 'seen.mjpeg')
  // An MJPEG film is just JPEG pictures in a row, so the same one twice makes a film in which
  // nothing moves.
  writeFileSync(film, Buffer.concat([picture, picture]))
  // Chromium takes the film as an argument at its start, so this tablet needs a browser of its
  // own.
  const browser = await launchChromium({ args: [`--use-file-for-fake-video-capture=${film}`] })
  try {
    const tablet = await browser.newPage({
      viewport: { width: 1104, height: 621 },
      hasTouch: true,
      permissions: ['camera'],
    })
    tablet.setDefaultTimeout(longestStepMs)
    await use(tablet)
  } finally {
    // Both happen even when `use` fails. The browser goes first, as it reads the film from the
    // folder.
    await browser.close()
    rmSync(folder, { recursive: true })
  }
}
