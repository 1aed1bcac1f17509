import { beforeEach, expect, test, vi } from 'vitest'
import { LessonResourceStore } from '@/core/resources/LessonResourceStore'
import type { LessonDetail } from '@/core/resources/lessonDetail'
import { ScreenState } from '@/core/screens/ScreenState'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { adventureAtHand, type StagePageResult } from '../flow/adventureAtHand'
import { partState } from '../flow/partRules'
import { Adventure } from './Adventure'

test.each([
  [0, ['current', 'locked', 'locked', 'locked']],
  [1, ['done', 'current', 'locked', 'locked']],
  [4, ['done', 'done', 'done', 'done']],
])('with %i parts behind the child', (reached, states) => {
  expect([1, 2, 3, 4].map(kind => partState(reached, kind))).toEqual(states)
})

/** What the child meets on its way, in order. */
const met = vi.hoisted(() => [] as unknown[])
const child = vi.hoisted(() => ({ hears: undefined as number | undefined, mayBeHeard: true, meanwhile() {} }))
let brought: Partial<StagePageResult> | undefined

vi.mock('@/lesson', () => ({
  async playStory() {
    met.push('story')
    child.meanwhile()
    return child.hears
  },
}))
vi.mock('@/core/user/isReadyToPlay', () => ({ isReadyToPlay: async () => child.mayBeHeard }))
vi.mock('@/core/routes/legacyRouter', () => ({
  legacyNavigate: async (_: unknown, page: string) => {
    met.push(page)
    return brought
  },
}))
vi.mock('../flow/finishAdventurePart', () => ({
  finishAdventurePart: ({ score }: { score: number }) => {
    met.push(score)
    return async () => 'confirmed'
  },
}))
vi.mock('./showReward', () => ({ showReward: async (reward: object) => void met.push(reward) }))

const detail: LessonDetail = {
  lessonId: 7,
  sumStage: 4,
  stage: 1,
  lessonStages: [1, 2, 3, 4].map(stage => ({ id: 70 + stage, stage, stageType: stage })),
}
const page = (index: number) => `/LessonPreviewTestPage?stage=${index}`
let adventure: Adventure

beforeEach(() => {
  met.length = 0
  brought = undefined
  Object.assign(child, { hears: undefined, mayBeHeard: true, meanwhile() {} })
  vi.spyOn(LessonResourceStore.instance, 'loadLesson').mockResolvedValue(detail)
  // Without a network, requests that only report get no answer.
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  adventure = new Adventure(new (class extends ScreenState {})(), { lessonId: 7 })
})

test.each([
  ['a first part opens its page', 0, undefined, [page(0)]],
  ['whoever leaves the story has done nothing', 1, undefined, ['story']],
  ['a story without one right answer was played all the same', 1, 0, ['story', 0, page(2)]],
  ['after the story comes the next part', 1, 0.8, ['story', 0.8, page(2)]],
])('%s', async (_, index, hears, expected) => {
  child.hears = hears
  await adventure.play(index)
  expect(met).toEqual(expected)
  expect(adventureAtHand.detail?.lessonId).toBe(7)
})

test.each([
  ['stays away from the story until Jim has gone', 0.8, true],
  ['returns to whoever leaves the story', undefined, false],
])('the music %s', async (_, hears, isSilent) => {
  child.hears = hears
  await adventure.play(1)
  expect(SoundEffectPlayer.instance.isMusicPaused).toBe(isSilent)
})

test('a double tap opens one page, and none opens to a child that can not be heard', async () => {
  await Promise.all([adventure.play(0), adventure.play(0)])
  expect(met).toEqual([page(0)])
  child.mayBeHeard = false
  await adventure.play(0)
  expect(met).toHaveLength(1)
})

test('who taps another part while the story is on its way gets the story alone', async () => {
  let other: Promise<boolean> | undefined
  child.meanwhile = () => {
    other = adventure.play(0)
  }
  await adventure.play(1)
  await other
  expect(met).toEqual(['story'])
})

test('what was played stays behind a child that comes back to the adventure', async () => {
  adventureAtHand.detail = { ...detail, stage: 2 }
  await new Adventure(new (class extends ScreenState {})(), { lessonId: 7 }).loadAhead()
  expect(adventureAtHand.detail.stage).toBe(2)
})

test('what a visit has brought is shown afterwards', async () => {
  brought = { giftStonehls: 10, addMagicCount: 0 }
  await adventure.play(3)
  expect(met).toEqual([page(3), { gems: 10, experience: 0 }])
})
