/*
 * Checks how a finished part reaches the child's progress, the outbox and the letter news, with
 * `fetch` and the file store replaced. Each test sets `answer`, calls the function that
 * `finishAdventurePart` returns, and compares the bodies gathered in `sent` with the stars in
 * `adventureAtHand`. The lesson at hand is new before each test, but the letter news is not reset,
 * so no earlier test may finish the last part of lesson 7.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { outbox } from '@/core/net/Outbox'
import { files } from '@/platform/files'
import { letterNews } from '../report/letterNews'
import { triedParts } from '../trial/triedParts'
import { adventureAtHand } from './adventureAtHand'
import { finishAdventurePart } from './finishAdventurePart'

vi.spyOn(files, 'find').mockResolvedValue(undefined)
// The device has no room: notes last only as long as the app.
vi.spyOn(files, 'write').mockRejectedValue(new Error('no room'))
vi.spyOn(files, 'remove').mockResolvedValue()

const stages = [1, 2, 3, 4].map(stage => ({ id: 70 + stage, stage, stageType: stage }))
const [newWords, , , quiz] = stages
let sent: { lessongStageId: number; score: number }[]
let answer: () => Response

beforeEach(() => {
  sent = []
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    const response = answer()
    sent.push(JSON.parse(body))
    return response
  })
  adventureAtHand.detail = { lessonId: 7, sumStage: 4, lessonStages: stages }
})

const stars = () => adventureAtHand.progress?.stuLessonStages.map(({ stageId, score }) => [stageId, score])
const says = (result: unknown) => () => Response.json({ status: 0, result })

test('a star shines before the server has heard of it, and its rewards come with the answer', async () => {
  const stuLessonStages = [{ stageId: 71, score: 1 }]
  answer = says({ stage: 1, addHls: 5, stuLessonStages })
  const finished = finishAdventurePart({ stage: newWords!, score: 1 })()
  // Read before the await: the star is stored while `finishAdventurePart` itself runs, not when
  // the answer comes.
  expect(stars()).toEqual([[71, 1]])
  expect(adventureAtHand.detail?.lessonStages[0]?.stuLessonStage?.score).toBe(1)
  expect(await finished).toBe('confirmed')
  expect(adventureAtHand.progress?.addHls).toBe(5)
})

test('whoever plays again loses no star, and the last part brings the letter', async () => {
  // A plain string is no progress record, so the locally stored star stays and the second report
  // sends max(0.5, 1) = 1.
  answer = says('thanks')
  expect(letterNews.has(7)).toBe(false)
  await finishAdventurePart({ stage: quiz!, score: 1 })()
  await finishAdventurePart({ stage: quiz!, score: 0.5 })()
  expect(sent.map(({ lessongStageId, score }) => [lessongStageId, score])).toEqual([
    [74, 1],
    [74, 1],
  ])
  expect(letterNews.has(7)).toBe(true)
})

test('what the server refuses keeps its star, and is told once more for each try', async () => {
  answer = () => Response.json({ status: 1, msg: 'no', errCode: 'BUSY' })
  const tell = finishAdventurePart({ stage: newWords!, score: 1 })
  expect(await tell()).toBe('refused')
  // After a refusal, each further call goes through `outbox.sendAgain`, so three calls make three
  // requests.
  expect(await tell()).toBe('refused')
  expect(stars()).toEqual([[71, 1]])
  answer = says({ stage: 1, addHls: 5, stuLessonStages: [{ stageId: 71, score: 1 }] })
  expect(await tell()).toBe('confirmed')
  expect(adventureAtHand.progress?.addHls).toBe(5)
  expect(sent).toHaveLength(3)
  expect(await outbox.waiting()).toEqual([])
})

test('the trial lesson asks no server, and leads to what has not been tried', async () => {
  adventureAtHand.detail = { lessonId: 10000, lessonStages: stages }
  expect(await finishAdventurePart({ stage: newWords!, score: 1 })()).toBe('confirmed')
  expect(stages.map((_, index) => triedParts.stateOf(index, stages))).toEqual(['done', 'current', 'open', 'open'])
  expect(sent).toEqual([])
  // Four stars after one finished part, because the trial lesson's built-in progress replaces the
  // child's as a whole.
  expect(stars()).toHaveLength(4)
})
