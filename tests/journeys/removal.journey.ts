/*
 * Removes accounts through the app's own pages and then searches the browser for anything left of
 * the child. Storage is gathered into one text, so that one pattern can look for the child's
 * number and phone everywhere. The app clears up after it has left for the login page, so the
 * search has to wait until its note of the child being removed is gone. A sibling with a similar
 * number shows that no more than necessary is deleted.
 */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { number, object, parse } from 'valibot'
import { backstage, codeFor, enterAsGuest, type Journey, node, onPage, openAs, secretsKept, tap } from './journey'

/** Everything that this browser has stored for the app, as one text; what is sealed can't be read here. */
function everythingStored(page: Page): Promise<string> {
  return page.evaluate(async () => {
    const found = Object.entries({ ...localStorage, ...sessionStorage }).map(entry => entry.join(' '))
    const folders = [{ path: '', folder: await navigator.storage.getDirectory() }]
    // Folders found on the way are added to the list being walked, and `for...of` reaches them
    // too, so nested folders need no recursion.
    for (const { path, folder } of folders) {
      for await (const [name, entry] of folder.entries()) {
        found.push(`${path}/${name}`)
        if (entry instanceof FileSystemDirectoryHandle) folders.push({ path: `${path}/${name}`, folder: entry })
      }
    }
    for (const name of await caches.keys())
      for (const { url } of await (await caches.open(name)).keys()) found.push(decodeURIComponent(url))
    return found.join('\n')
  })
}

async function multiply(page: Page): Promise<void> {
  // A task with 7 and 8 gives 56, typed as key 5 and then key 6.
  const [one = 0, other = 0] = (await page.locator('[data-node="task"]').innerText()).match(/\d+/g)?.map(Number) ?? []
  for (const digit of `${one * other}`) await tap(page.locator(`[data-node="key_${digit}"]`))
}

async function newChild(address: string, phone: string): Promise<number> {
  const { result } = await backstage(address, 'session', { phone, state: 'new' })
  return parse(object({ id: number() }), result).id
}

const cleaned = (page: Page) => page.waitForFunction(() => !localStorage.getItem('setting:childBeingRemoved'))

export const journeys: Journey[] = [
  {
    name: 'removal: a child is gone from server and tablet, even when the answer is lost, and a sibling keeps everything',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      const id = await newChild(address, phone)
      // The sibling's number begins with the same digits.
      const sibling = `${id}1`
      // Local storage belongs to an address, so the page has to be there before anything can be
      // written for it.
      await page.goto(address)
      await page.evaluate(
        children => {
          for (const child of children) {
            localStorage.setItem(`setting:${child}globalVolume`, '0.4')
            localStorage.setItem(`setting:${child}voice:${child}_1.mp3`, '"{}"')
          }
        },
        [`${id}`, sibling],
      )
      await openAs(page, address, phone, '/user_setting')
      await tap(node(page, 'remove_account'))
      await tap(node(page, 'go_on'))
      await page.locator('.popup').waitFor()
      await page.keyboard.press('Enter')
      assert.equal(await page.locator('.popup').count(), 1, 'what has opened the question is not pressed again')
      await multiply(page)
      await onPage(page, '/confirm_page')
      const code = await codeFor(address, phone)
      // Whatever the real code is, this one is wrong.
      await page.getByLabel('验证码').fill(code === '000000' ? '111111' : '000000')
      await page.getByText('验证码错误').waitFor()
      // Set only now, so that the one lost answer belongs to the right code and not to the wrong
      // one.
      await backstage(address, 'faults', { kind: 'cut', path: '/v1/userStudent/delete', times: 1 })
      await page.getByLabel('验证码').fill(code)
      await onPage(page, '/one_key_login')

      await cleaned(page)
      const stored = await everythingStored(page)
      // No digit may stand before or after the number: for child 12, `setting:12voice` counts as a
      // trace, but the sibling's 121 doesn't.
      assert.doesNotMatch(stored, new RegExp(`(?<!\\d)${id}(?!\\d)|${phone}`))
      // Two entries were written for the sibling above, and both must have stayed.
      assert.equal(stored.match(new RegExp(`setting:${sibling}`, 'g'))?.length, 2)
      assert.deepEqual(await secretsKept(page), ['key', 'secret:privacy2'])
      // The same phone gets a higher number, so the server has made a new child and not brought
      // back the old one.
      assert.ok((await newChild(address, phone)) > id)
    },
  },
  {
    name: 'removal: a guest finds and removes its data too',
    async run({ page, address }) {
      // A guest has no phone to send a code to, so the sum leads straight to the login page.
      await enterAsGuest(page, address)
      await page.evaluate(() => window.moq?.go('/user_setting'))
      await tap(node(page, 'remove_account'))
      await tap(node(page, 'go_on'))
      await multiply(page)
      await onPage(page, '/one_key_login')
      await cleaned(page)
      assert.deepEqual(await secretsKept(page), ['key', 'secret:privacy2'])
    },
  },
]
