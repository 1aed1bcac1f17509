import { albums } from '../content'
import { schools } from '../ranking/schools'
import { isLearnt, wordsFor } from '../words/packs'
import { learnWords } from '../words/sampleWords'
import { type Account, type Clazz, newAccount } from './account'
import { cards, cardsOf, isAdvanced, levelIdOf } from './catalogue'
import { day, everyDay } from './days'
import { keepLevelTest } from './levelTests'
import { finishStage, moveToLevel, recordOf, type Star } from './progress'
import { earn } from './settlement'

export const sampleStates = ['new', 'mid', 'far'] as const
type SampleState = (typeof sampleStates)[number]

/** Where the sample children stand: a level, how many of its cards are done, and for how many days they learn words. */
const places: Record<SampleState, { level: number; done: number; wordDays: number }> = {
  new: { level: 1, done: 0, wordDays: 0 },
  mid: { level: 3, done: 3, wordDays: 5 },
  far: { level: 13, done: 6, wordDays: 30 },
}
const sampleSpeech = {
  asrCount: 6,
  errorCount: 1,
  correctCount: 5,
  averageScore: 79,
  averageCorrectScore: 86,
  argPronunciation: 85,
  argWordScore: 88,
  argSenseOfRhythm: 72,
  argIntegrity: 92,
  argFluency: 70,
}
const firstAlbum = albums[0]?.packs ?? []
/** A sample child's class: it has thirty children, none of them another sample child. */
const fullClass = (id: number): Clazz => ({
  school: schools[id % schools.length]!.id,
  grade: 3,
  number: 1,
  realName: '王欣怡',
  knowsRanking: true,
})

/** Gives a child the progress that a picture or a journey needs; its profile and its sign-ins stay. */
export function sampleChild(child: Account, state: SampleState, now: number): void {
  const { level, done, wordDays } = places[state]
  const { id, phone, guestId, sessions } = child
  const nothing = Object.fromEntries(Object.keys(child).map(field => [field, undefined]))
  Object.assign(child, nothing, newAccount(id, now, { phone, guestId }), { sessions })
  child.profile = {
    name: 'Lily',
    sex: 'girl',
    birthday: '2017-05-04 00:00:00.000',
    ageRange: '6-8岁',
    engLevel: '零基础',
    // The placement's questions are all answered.
    latestEnterPage: '/choose_page',
  }
  child.guideFinished = true
  // No campaign is to come between a journey and its next tap.
  child.campaigns = []
  child.plan = { courseNum: 2, weekDays: everyDay }
  const learnt = [...cards.filter(card => card.level.id < level), ...cardsOf(level).slice(0, done)]
  for (const [index, card] of learnt.entries()) {
    const then = now - day * Math.ceil((learnt.length - index) / 2)
    for (let stage = 1; stage <= card.stages; stage++) finishStage(child, card, stage, starOf(index + stage), then)
    earn(child, card, index % 4 ? 3 : 2, then)
    if (card.course) recordOf(child, card).speech = sampleSpeech
  }
  moveToLevel(child, level)
  const next = cardsOf(level)[done]
  if (next && done) {
    finishStage(child, next, 1, 1, now)
    child.latestCourse = next.id
  }
  for (let tested = Math.max(1, level - 3); done && tested <= level; tested++)
    keepLevelTest(child, sampleTest(tested, tested === level))
  for (let ago = wordDays; ago > 0; ago--) {
    const pack = firstAlbum.find(pack => !wordsFor(child, pack).every(isLearnt))
    if (!pack) break
    learnWords(child, pack, 8, 1, now - day * ago)
    child.wordPack = pack.id
    child.begunPacks = [...new Set([...child.begunPacks, pack.id])]
  }
  if (state === 'far') child.clazz = fullClass(id)
}

/** The result of a level's test. The last one went less well, as the child still learns on that level. */
function sampleTest(level: number, isLast: boolean): Parameters<typeof keepLevelTest>[1] {
  const isBasic = !isAdvanced(level)
  const speakingWrongCount = isLast ? 3 : 0
  return {
    quizLevel: levelIdOf(level),
    quizLevelType: isBasic ? 'enlighten' : 'advanced',
    seconds: 125,
    totalQuestions: isBasic ? 10 : 20,
    listeningRightCount: 5,
    listeningWrongCount: 0,
    speakingRightCount: 5 - speakingWrongCount,
    speakingWrongCount,
    readingRightCount: isBasic ? 0 : 4,
    readingWrongCount: 0,
    writingRightCount: isBasic ? 0 : 2,
    writingWrongCount: isBasic ? 0 : 1,
    comprRightCount: isBasic ? 0 : 3,
    comprWrongCount: 0,
  }
}

/** The star for a stage: mostly a full one, as with real children. */
function starOf(turn: number): Star {
  if (turn % 7 === 0) return 0.5
  return turn % 11 === 0 ? 0 : 1
}
