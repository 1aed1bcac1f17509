import { afterEach, expect, test, vi } from 'vitest'
import { UserAccount } from '../user/UserAccount'
import {
  cacheCourseAssets,
  dialogueSoundPath,
  queueWordAndSentenceSounds,
  registerCardImage,
  registerDialogueSound,
  trimToCoursesPath,
} from './courseAssets'

afterEach(() => vi.unstubAllGlobals())

test('a guest that has told no name is called by one in lessons', () => {
  UserAccount.instance.setInfo({ id: 1, stuInfo: {} })
  expect(dialogueSoundPath('moq', '<player>')).toBe('courses/sounds/dialogues/moq_danny.mp3')
})

test('what a lesson names lies at its place; the first address holds', () => {
  UserAccount.instance.setInfo({ id: 1, stuInfo: { name: 'Danny Li' } })
  const assets = new Map<string, string>()
  registerDialogueSound('Moq', "It's me!", assets, 'host/')
  registerDialogueSound('moq', "it's ME", assets, 'other/')
  registerDialogueSound('moq', 'Hello, <Player>!', assets, 'host/')
  registerCardImage('Ice Cream', assets, 'host/')
  registerCardImage('', assets, 'host/')
  queueWordAndSentenceSounds(
    { words: [{ word: 'Two', image: 'two', confusers: ['ice cream'] }], sentences: [{ image: 'Tea' }] },
    assets,
    'host/',
  )
  expect([...assets]).toEqual([
    ["moq_it's_me", "host/courses/sounds/dialogues/moq_it's_me.mp3"],
    ["moq_it's_me-json", "host/courses/sounds/dialogues/moq_it's_me.json"],
    ['moq_danny_li', 'host/courses/sounds/dialogues/moq_danny_li.mp3'],
    ['moq_danny_li-json', 'host/courses/sounds/dialogues/moq_danny_li.json'],
    ['cards-ice cream', 'host/courses/cards/ice_cream.webp'],
    ['Two-mp3', 'host/courses/sounds/flashcards/two.mp3'],
    ['cards-two', 'host/courses/cards/two.webp'],
    ['cards-tea', 'host/courses/cards/tea.webp'],
  ])
})

test('a batch ends when every file has come or can not be had', async () => {
  vi.stubGlobal('fetch', async (address: string) => new Response('x', { status: address.endsWith('3') ? 404 : 200 }))
  const assets = new Map([1, 2, 3, 4].map(number => [`${number}`, `https://host/courses/${number}`]))
  const progress: number[] = []
  const onError = vi.fn()
  await cacheCourseAssets(assets, { onError, onProgress: fraction => progress.push(fraction) })
  expect(progress).toEqual([0.25, 0.5, 0.75, 1])
  expect(onError).toHaveBeenCalledOnce()
  await cacheCourseAssets(new Map())
})

test('a file is kept under its path on the host', () => {
  expect(trimToCoursesPath('https://host/courses/a/courses.png')).toBe('courses/a/courses.png')
  expect(trimToCoursesPath('assets/x/images/mic.png')).toBe('assets/x/images/mic.png')
})
