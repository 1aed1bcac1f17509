/*
 * Checks the rules behind the stages without drawing them: which content a page gets, when a page
 * leaves, how a level test is counted, and how presents, covers and stars are laid out. The
 * resource modules are replaced, so no files are needed.
 */
import { expect, test, vi } from 'vitest'
import { letterStars } from '../letter/letterStars'
import { sampleLesson } from '../samples/samplePages'
import { ClassicStageHost } from './ClassicStageHost'
import { giftRows, musicCoverName } from './gifts'
import { stageContentOf } from './stageContent'
import { testResult } from './testResult'

// Vitest hoists these mocks above the imports, so stageContent gets them too. The made-up path
// spells out lesson, name and kind, so an expected value shows what was asked for.
vi.mock('@/core/resources/resolveLessonResourcePath', () => ({
  resolveLessonResourcePath: async (lesson: number, name: string, kind: string) => `${lesson}/${name}.${kind}`,
}))

// A path with "lost" in it plays the missing file.
vi.mock('@/core/resources/ResourceCache', () => ({
  ResourceCache: { instance: { fetchFile: async (path: string) => (path.includes('lost') ? undefined : {}) } },
}))

const names = async (type: string, res: string) =>
  (await stageContentOf({ type, res, lessonId: 7 }))?.entries.map(({ path }) => path)

// A missing picture rules out a whole "select" page, but on a "click" page it only empties that
// card's path. An empty list is valid content, unlike undefined.
test.each([
  ['select', 'tiger;;monkey ', ['7/tiger.select', '7/monkey.select']],
  ['card', 'monkey ', ['7/monkey.card']],
  ['select', ' ; ', undefined],
  ['select', 'tiger;lost', undefined],
  ['click', 'tiger;lost', ['7/tiger.click', '']],
  ['click_pic', 'fair', undefined],
  ['title', '', undefined],
  ['gift', '', []],
])('a page "%s" of %j shows %j', async (type, res, shown) => expect(await names(type, res)).toEqual(shown))

// The ending goes first and then the tilde part. A sentence's last full stop stays, since no
// letters follow it.
test.each([
  ['cat~2.mp3', 'cat'],
  ["Look. It's a monkey.", "Look. It's a monkey."],
])('%j is said as %j', async (res, word) => {
  expect((await stageContentOf({ type: 'assess_txt', res, lessonId: 7 }))?.word).toBe(word)
})

test('a page of two cards leaves once, also where its lesson takes a moment until the next one', async () => {
  const host = new ClassicStageHost(sampleLesson)
  const page = { type: 'select', res: 'tiger;monkey', lessonId: 7 }
  const left = vi.fn()
  await host.init(page)
  // Moving on to "pausing" at once imitates a lesson that is slow to bring the next page, while
  // the second card's END still arrives.
  host.status.listen(() => {
    if (host.status.status !== 'ending') return
    left()
    host.status.setStatus('pausing')
  })
  host.end()
  for (const _ of page.res.split(';')) {
    host.onStageSignal(page, 'END')
    // Lets waiting promise callbacks run between the two signals.
    await Promise.resolve()
  }
  expect(left).toHaveBeenCalledOnce()
})

const right = (...stages: number[]) => stages.map(stage => ({ stage, score: 1 }))

// The numbers lie at the edges of the kinds: 3 counts and 2 doesn't, 21 counts and 20 doesn't. A
// right answer is worth 4 points, so five give 20.
test.each([
  ['nobody answered', [], [0, 0, 0, 0, 0], 0],
  ['one of each kind', right(3, 9, 15, 21, 26), [1, 1, 1, 1, 1], 20],
  ['the 25th question counts once', right(25), [0, 0, 0, 1, 0], 4],
  ['between the kinds nothing counts', right(1, 2, 8, 14, 20, 31), [0, 0, 0, 0, 0], 0],
])('level test: %s', (_, answers, rightOnes, points) => {
  const { rows, score } = testResult(answers)
  expect(rows.map(row => row.right)).toEqual(rightOnes)
  expect(score).toBe(points)
})

test('wrong answers stand beside the right ones', () => {
  // A score of 2 is still one right answer: questions 3 and 5 make two, and question 4 is the
  // wrong one.
  const { rows } = testResult([...right(3), { stage: 4, score: 0 }, { stage: 5, score: 2 }])
  expect(rows[0]).toEqual({ right: 2, wrong: 1 })
})

test.each([
  [1, [[0]]],
  [2, [[0, 1]]],
  [3, [[0], [1, 2]]],
  [
    4,
    [
      [0, 1],
      [2, 3],
    ],
  ],
  [0, []],
])('%i presents', (count, rows) => {
  // The presents are named by their index, so the expected rows show order as well as size.
  const presents = Array.from({ length: count }, (_, index) => ({ name: `${index}` }))
  expect(giftRows(presents).map(row => row.map(({ name }) => Number(name)))).toEqual(rows)
})

// Lesson 45 is in level 2, and its remainder 15 over 3 gives cover 5. Lesson 30 stays in level 1,
// but its remainder is 0.
test.each([
  [45, 'lv2-5.png'],
  [30, 'lv1-0.png'],
])('the song of lesson %i has the cover %s', (lesson, cover) => expect(musicCoverName(lesson)).toBe(cover))

// There are four places whatever the score: 2.5 fills two, halves the third and leaves the last
// empty.
test.each([
  [0, 'full empty empty empty'],
  [0.5, 'half empty empty empty'],
  [2.5, 'full full half empty'],
  [4, 'full full full full'],
])('a letter with %d stars', (score, stars) => expect(letterStars(score).join(' ')).toBe(stars))
