import { beforeEach, expect, test, vi } from 'vitest'
import { reportLastRound, requestRound } from '@/words'
import { RoundReports } from './RoundReports'

vi.mock('@/lesson', () => ({ prepareLessonScript: async () => true }))
vi.mock('@/words', () => ({ requestRound: vi.fn(), reportLastRound: vi.fn(), collectLessonScripts: () => [] }))

const asks = (...words: string[]) => ({
  type: 'challenge',
  scripts: words.map(uuid => ({
    uuid,
    quiz: { skill_type: 'Reading', scriptsAll: { question_type_id: '1', text: uuid, options: [uuid] } },
  })),
})
const reply = (...words: string[]) => ({
  ok: true,
  result: { roundNumber: 3, stages: words.length ? [asks(...words)] : [] },
})
const sent = () => vi.mocked(requestRound).mock.lastCall?.[1].wordResults?.map(result => Object(result).wordUuid)

beforeEach(() => vi.mocked(requestRound).mockReset())

const begin = (...words: string[]) =>
  new RoundReports(
    { sessionType: 'review' },
    { roundNumber: 2, stages: [asks(...words), { type: 'dance', scripts: [{}] }] },
  )

function answer(reports: RoundReports): void {
  const [item] = reports.items
  if (item) reports.recordWordResult(item, true, 0)
  reports.items.shift()
}

test('answers whose reply is lost are sent again; what was wrong comes once more', async () => {
  const reports = begin('cat', 'dog')
  vi.mocked(requestRound).mockRejectedValueOnce(new Error('lost'))
  answer(reports)
  await reports.requestNextRound()
  expect(sent()).toEqual(['cat'])

  vi.mocked(requestRound).mockResolvedValueOnce(reply('cat'))
  answer(reports)
  await reports.requestNextRound()
  expect(sent()).toEqual(['cat', 'dog'])
  expect(reports.items.map(({ uuid }) => uuid)).toEqual(['cat'])

  vi.mocked(requestRound).mockResolvedValueOnce(reply())
  answer(reports)
  await reports.requestNextRound()
  expect(sent()).toEqual(['cat'])
  expect(reports.items).toEqual([])
})

test('one report at a time, and what is answered meanwhile waits for the next', async () => {
  const reports = begin('cat', 'dog')
  let arrive = (_: ReturnType<typeof reply>) => {}
  vi.mocked(requestRound).mockReturnValueOnce(new Promise(resolve => (arrive = resolve)))
  answer(reports)
  const first = reports.requestNextRound()
  await Promise.resolve()
  answer(reports)
  vi.mocked(requestRound).mockResolvedValueOnce(reply())
  const second = reports.requestNextRound()
  expect(requestRound).toHaveBeenCalledTimes(1)
  arrive(reply())
  await Promise.all([first, second])
  expect(requestRound).toHaveBeenCalledTimes(2)
  expect(sent()).toEqual(['dog'])
})

test('what was told before a break is not told again after it', async () => {
  const reports = begin('cat', 'dog', 'cow', 'pig')
  answer(reports)
  await reports.requestNextRound({ last: true })
  expect(vi.mocked(reportLastRound).mock.lastCall?.[1].wordResults).toHaveLength(1)
  vi.mocked(requestRound).mockResolvedValueOnce(reply())
  for (let answered = 0; answered < 3; answered++) answer(reports)
  await reports.requestNextRound()
  expect(sent()).toEqual(['dog', 'cow', 'pig'])
})

test('a question that nobody can answer is not asked', () => {
  const question = { question_type_id: 5, tips: 'cat', text: 'cat' }
  const scripts = [{ uuid: 'cat', quiz: { scriptsAll: question } }]
  expect(
    new RoundReports({ sessionType: 'review' }, { roundNumber: 2, stages: [{ type: 'challenge', scripts }] }).items,
  ).toEqual([])
})

test.each([
  [9, 4],
  [30, 15],
  [31, 20],
])('of %i words, the first %i answers are sent together', async (count, enough) => {
  const reports = begin(...Array.from({ length: count }, (_, index) => `word ${index}`))
  vi.mocked(requestRound).mockResolvedValue(reply())
  for (let answered = 1; answered < enough; answered++) {
    answer(reports)
    await reports.requestNextRound()
  }
  expect(requestRound).not.toHaveBeenCalled()
  answer(reports)
  await reports.requestNextRound()
  expect(sent()).toHaveLength(enough)
})
