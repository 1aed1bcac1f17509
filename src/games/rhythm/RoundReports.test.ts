/*
 * Plays rounds against a mocked `reportRound` and checks which answers are sent, and when. A test
 * begins a round, answers the first open item, and then asks for the next round, as a report is
 * sent only on that call. What the server shall reply has to be queued before the request.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { reportRound } from '@/words'
import { RoundReports } from './RoundReports'

vi.mock('@/words', () => ({ draftRound: vi.fn(), reportRound: vi.fn() }))
// New items make the reports preload their files; this keeps those requests off the network.
vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }))

const asks = (...words: string[]) => ({
  type: 'challenge',
  scripts: words.map(uuid => ({
    uuid,
    quiz: { skill_type: 'Reading', scriptsAll: { question_type_id: '1', text: uuid, options: [uuid] } },
  })),
})
/** The server's answer to the next report: more words to ask. */
const answers = (...words: string[]) =>
  vi.mocked(reportRound).mockResolvedValueOnce(async () => ({
    refusal: undefined,
    round: { roundNumber: 3, stages: words.length ? [asks(...words)] : [] },
  }))
/**
 * Reads the last report only. Its array stays as it was sent, because a request begins a new array
 * instead of emptying the old one.
 */
const sent = () => vi.mocked(reportRound).mock.lastCall?.[1].wordResults?.map(result => Object(result).wordUuid)

beforeEach(() =>
  vi
    .mocked(reportRound)
    .mockReset()
    .mockResolvedValue(async () => ({ refusal: undefined, round: undefined })),
)

/**
 * The stage of the type `dance` must add no item, or the lists expected below would not match.
 */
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

// Two words make one answer enough, so "cat" is sent alone. The server's "cat" then goes behind
// "dog", which is still open.
test('each answer is told once, and what was wrong comes once more', async () => {
  const reports = begin('cat', 'dog')
  answers('cat')
  answer(reports)
  await reports.requestNextRound()
  expect(sent()).toEqual(['cat'])
  expect(reports.items.map(({ uuid }) => uuid)).toEqual(['dog', 'cat'])

  answer(reports)
  answer(reports)
  await reports.requestNextRound({ last: true })
  expect(sent()).toEqual(['dog', 'cat'])
  expect(reports.items).toEqual([])
})

test('what the server refuses is told with the next answers, and those given meanwhile follow', async () => {
  const reports = begin('cat', 'dog', 'cow')
  let refuse = (_: { refusal: string; round: undefined }) => {}
  vi.mocked(reportRound).mockResolvedValueOnce(() => new Promise(resolve => (refuse = resolve)))
  answer(reports)
  const first = reports.requestNextRound()
  // Lets the request reach the server's pending answer, which puts the real resolver into
  // `refuse`.
  await Promise.resolve()
  answer(reports)
  refuse({ refusal: 'BUSY', round: undefined })
  await first
  answer(reports)
  await reports.requestNextRound()
  expect(sent()).toEqual(['cat', 'dog', 'cow'])
})

// One answer of four words is below the two that are enough, but `now` needs only one.
test('a game that the tablet may forget tells at once what there is', async () => {
  const reports = begin('cat', 'dog', 'cow', 'pig')
  await reports.requestNextRound({ now: true })
  expect(reportRound).not.toHaveBeenCalled()
  answer(reports)
  await reports.requestNextRound({ now: true })
  expect(sent()).toEqual(['cat'])
  expect(vi.mocked(reportRound).mock.lastCall?.[1].continueLearning).toBe(true)
})

// The second request finds no answers left. Without `now`, the empty list of items alone would
// make a report due.
test('a game that is over has told everything, and begins no other round', async () => {
  const reports = begin('cat')
  answer(reports)
  await reports.requestNextRound({ last: true })
  await reports.requestNextRound({ now: true })
  expect(vi.mocked(reportRound).mock.calls.map(([, { continueLearning }]) => continueLearning)).toEqual([false])
})

// In the second case `null` stands in the first place, where the right answer belongs.
test.each([
  ['without answers', { question_type_id: 5, tips: 'cat', text: 'cat' }],
  ['without the right one', { question_type_id: 5, text: 'cat', options: [null, 'dog'] }],
  ['of an unknown kind', { question_type_id: 99, text: 'cat', options: ['cat', 'dog'] }],
  ['about a picture that it lacks', { question_type_id: 6, tips: '?', options: ['cat', 'dog'] }],
])('a question that nobody can answer is not asked: %s', (_, question) => {
  const scripts = [{ uuid: 'cat', quiz: { scriptsAll: question } }]
  expect(
    new RoundReports({ sessionType: 'review' }, { roundNumber: 2, stages: [{ type: 'challenge', scripts }] }).items,
  ).toEqual([])
})

// Up to 30 words, half of them are enough, rounded down: 9 gives 4. From 31 on it is 20. The goal
// stays fixed while items are played, since only new items from the server set it again.
test.each([
  [9, 4],
  [30, 15],
  [31, 20],
])('of %i words, the first %i answers are sent together', async (count, enough) => {
  const reports = begin(...Array.from({ length: count }, (_, index) => `word ${index}`))
  for (let answered = 1; answered < enough; answered++) {
    answer(reports)
    await reports.requestNextRound()
  }
  expect(reportRound).not.toHaveBeenCalled()
  answer(reports)
  await reports.requestNextRound()
  expect(sent()).toHaveLength(enough)
})
