import { parse } from 'valibot'
import { type LessonDetail, lessonDetail, type StageConfig } from '@/core/resources/lessonDetail'

/** The trial lesson. It comes with the app: a child can play it before anybody has signed in. */
export const trialLessonId = 10000

export const isTrialLesson = (lessonId: number | null | undefined): boolean => lessonId === trialLessonId

type Page = readonly [id: number, shown: Partial<StageConfig>]

const newWords: readonly Page[] = [
  [14770, { type: 'greeting', startVideo: 'demo_001' }],
  [14773, { type: 'pic', res: 'demo_tovrin_carnival', startVideo: 'demo_002' }],
  [14777, { type: 'title', res: 'new_words', startVideo: 'demo_003' }],
  [14780, { type: 'gif', res: 'demo_baby_tiger', startVideo: 'demo_004' }],
  [14783, { type: 'gif', res: 'demo_tiger', startVideo: 'demo_005' }],
  [14786, { type: 'card', res: 'tiger', startVideo: 'demo_006', delay: 3 }],
  [14789, { type: 'pic', res: 'demo_monkey_riding_bike', startVideo: 'demo_007' }],
  [14791, { type: 'pic', res: 'demo_monkey_banana', startVideo: 'demo_008' }],
  [14793, { type: 'card', res: 'monkey ', startVideo: 'demo_009', delay: 4 }],
  [14795, { type: 'gif', res: 'demo_parrot_dance', startVideo: 'demo_010' }],
  [14797, { type: 'pic', res: 'demo_parrot_colourful', startVideo: 'demo_011' }],
  [14799, { type: 'card', res: 'parrot ', startVideo: 'demo_012', delay: 4 }],
  [14801, { type: 'title', res: 'scratch_the_words', startVideo: 'demo_013' }],
  [14802, { type: 'scratch', res: 'tiger;monkey;parrot', trueVideo: 'demo_014;demo_015;demo_016' }],
  [14803, { type: 'title', res: 'extra_words', startVideo: 'demo_017' }],
  [14804, { type: 'card', res: 'balloon ', startVideo: 'demo_018' }],
  [14805, { type: 'card', res: 'tent', startVideo: 'demo_019' }],
  [14806, { type: 'card', res: 'candyfloss', startVideo: 'demo_020' }],
  [14807, { type: 'lesson_end', startVideo: 'demo_021' }],
  [14808, { type: 'transfer', startVideo: 'demo_change' }],
]

const review: readonly Page[] = [
  [14765, { type: 'title', res: 'review', startVideo: 'demo_022' }],
  [14766, { type: 'card', res: 'tiger', startVideo: 'demo_023' }],
  [14768, { type: 'card', res: 'monkey', startVideo: 'demo_024' }],
  [14771, { type: 'card', res: 'parrot', startVideo: 'demo_025' }],
  [14774, { type: 'card', res: 'balloon', startVideo: 'demo_026' }],
  [14776, { type: 'card', res: 'tent ', startVideo: 'demo_027' }],
  [14779, { type: 'card', res: 'candyfloss', startVideo: 'demo_028' }],
  [14782, { type: 'video', res: 'demo_what_is_it', startVideo: 'demo_029', endVideo: 'demo_030' }],
  [14785, { type: 'video', res: 'demo_over_there', startVideo: 'demo_031', endVideo: 'demo_032' }],
  [14788, { type: 'lesson_end', startVideo: 'demo_033' }],
]

const firstPraise = { trueVideo: 'demotesttrue01', falseVideo: 'demotestfalse01' }
const secondPraise = { trueVideo: 'demotesttrue02', falseVideo: 'demotestfalse02' }

const quiz: readonly Page[] = [
  [14767, { type: 'title', res: 'quiz_time', startVideo: 'demo_034' }],
  [14769, { type: 'select', res: 'tiger;monkey;parrot', startVideo: 'demo_035', ...firstPraise }],
  [14772, { type: 'select', res: 'monkey;tiger;parrot', startVideo: 'demo_036', ...secondPraise }],
  [14775, { type: 'select', res: 'parrot;tiger;monkey', startVideo: 'demo_037', ...firstPraise }],
  [14778, { type: 'img', res: 'demo_tiger_1;demo_monkey_1', startVideo: 'demo_038', ...secondPraise }],
  [14781, { type: 'img', res: 'demo_parrot_1;demo_roy_1', startVideo: 'demo_039', ...firstPraise }],
  [14784, { type: 'assess', res: 'tiger', startVideo: 'demo_040', ...secondPraise }],
  [14787, { type: 'assess', res: 'monkey', startVideo: 'demo_041', ...firstPraise }],
  [14790, { type: 'assess', res: 'parrot', startVideo: 'demo_042', ...secondPraise }],
  [14792, { type: 'assess_txt', res: "It's a monkey.", startVideo: 'demo_043', ...firstPraise }],
  [14794, { type: 'result', trueVideo: 'demo_044;demo_045;demo_046' }],
  [14796, { type: 'lesson_end', startVideo: 'demo_047' }],
  [14798, { type: 'report', startVideo: 'demo_048', endVideo: 'demo_049' }],
  [14800, { type: 'gift', startVideo: 'demo_050' }],
]

const stageOf = (id: number, stage: number, pages: readonly Page[]) => ({
  id,
  stage,
  stageType: stage,
  cfgArrayList: pages.map(([pageId, page], index) => ({
    id: pageId,
    stage: index + 1,
    stageType: stage,
    defaultVideo: 'demowaiting',
    ...page,
  })),
})

/** The trial lesson, in the form in which a server gives a lesson. */
export const builtInTrialLesson: LessonDetail = parse(lessonDetail, {
  lessonId: trialLessonId,
  title: 'What Is It?',
  manifestUrl: '',
  sumStage: 4,
  stage: 4,
  voiceUrl: 'what_is_it',
  openDate: Date.parse('2147-05-19T00:00+08:00'),
  maxResVersion: 29,
  accountStatus: 0,
  resourceList: [],
  stuLesson: {
    id: 1143,
    score: 4,
    stage: 4,
    stuLessonStages: [281, 278, 279, 280].map(stageId => ({ stageId, score: 1 })),
  },
  lessonStages: [stageOf(281, 1, newWords), stageOf(278, 2, []), stageOf(279, 3, review), stageOf(280, 4, quiz)],
  cardList: [
    ...['parrot', 'tiger', 'monkey'].map(name => ({ name, imageUri: `${name}.png` })),
    ...['balloon', 'candyfloss', 'tent'].map(name => ({ name, imageUri: `${name}.png`, extra: 1 })),
  ],
})
