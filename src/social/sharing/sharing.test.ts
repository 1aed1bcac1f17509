/*
 * Tests the sharing of pages, book scores and stories against a spied `chatApp`, with pictures and
 * notices replaced. `beforeEach` restores the picture, the installed app, the settings and the
 * counters, so a test only sets what differs for it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { provideNotices } from '@/core/notices'
import { UserAccount } from '@/core/user/UserAccount'
import { chatApp } from '@/platform/chatApp'
import { clock } from '@/platform/clock'
import { appSettings } from '@/platform/settings'
import { loadPng } from './loadPng'
import { sharePictureBookChallenge } from './sharePictureBook'
import { shareStoryLesson, shareWebPageToMoments } from './shareToChat'

const page = { address: '/a', title: 'A', picture: '/a.png' }
const share = vi.spyOn(chatApp, 'share').mockResolvedValue(true)
const installed = vi.spyOn(chatApp, 'installed')
/**
 * `beforeEach` doesn't reset this, so a test that sets it to false must set it back to true.
 */
let answer = true
let requestCount = 0
let messages: string[] = []

// Vitest hoists this above the imports, so `shareToChat` gets the replaced `loadPng` as well.
vi.mock('./loadPng', () => ({ loadPng: vi.fn() }))

beforeEach(() => {
  vi.mocked(loadPng).mockResolvedValue(new Blob())
  share.mockClear()
  installed.mockResolvedValue(true)
  appSettings.clear()
  requestCount = 0
  messages = []
  provideNotices({
    toast: message => {
      messages.push(message)
      return () => {}
    },
    confirm: async () => {
      requestCount++
      return answer
    },
  })
})

// The three shares ask twice: after a no the question comes again, while the yes is remembered and
// spares the third one.
test('before the app is left, the parent is asked until the answer is yes', async () => {
  answer = false
  expect(await shareWebPageToMoments(page)).toBe(false)
  answer = true
  expect(await shareWebPageToMoments(page)).toBe(true)
  expect(await shareWebPageToMoments(page)).toBe(true)
  expect(requestCount).toBe(2)
  expect(share).toHaveBeenCalledTimes(2)
})

test('without the chat app, or without its picture, nothing counts as shared', async () => {
  vi.mocked(loadPng).mockResolvedValueOnce(undefined)
  expect(await shareWebPageToMoments(page)).toBe(false)
  // The first share did ask before its picture failed, so the count restarts to prove that a
  // missing app is noticed before any question.
  requestCount = 0
  installed.mockResolvedValue(false)
  expect(await shareWebPageToMoments(page)).toBe(false)
  expect(requestCount).toBe(0)
  expect(share).not.toHaveBeenCalled()
})

test('a shared name can add nothing to the address, and a second tap shares nothing more', async () => {
  vi.spyOn(clock, 'now').mockReturnValue(1_000_000)
  UserAccount.instance.setInfo({ id: 1, nickname: 'a&b=c' })
  const message = '{"cover":"/c.png","score":90,"stuBookID":5}'
  expect(await sharePictureBookChallenge(message)).toBe(true)
  // Refused by `sharedAt`, which lives in the module and outlasts a test: another book share
  // within 2000 ms would get false too.
  expect(await sharePictureBookChallenge(message)).toBe(false)
  expect(share.mock.calls.map(([{ address }]) => address.replace(/^\w+:\/\/[^/]+/, ''))).toEqual([
    '/listenbook/index.html?stuBookId=5&userName=a%26b%3Dc',
  ])
})

test('a story opens its lesson in the chat app, and says so where there is none', async () => {
  const open = vi.spyOn(chatApp, 'openMiniProgram').mockResolvedValue(true)
  // The lesson comes as text and is turned into the number 7 before it enters the path.
  await shareStoryLesson('{"_lesson":"7"}')
  expect(open.mock.lastCall?.[1]).toBe('page/index/index?lesson=7')
  installed.mockResolvedValue(false)
  await shareStoryLesson('{"_lesson":"8"}')
  expect(open).toHaveBeenCalledTimes(1)
  expect(messages.at(-1)).toBe('未安装微信！')
})
