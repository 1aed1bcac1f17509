/*
 * Builds the list of pages for the sample call, from the built-in trial lesson followed by
 * handmade pages of other kinds, and gives the results and the lesson that go with them. The list
 * is put together once, when the module loads. `openTrialLesson` has to run before cards are
 * shown, and `samplePageAt` is the checked way to a page.
 */
import { lessonAtHand } from '@/core/resources/lessonAtHand'
import type { StageConfig } from '@/core/resources/lessonDetail'
import type { LessonSoFar } from '../stages/LessonSoFar'
import { builtInTrialLesson, trialLessonId } from '../trial/builtInTrialLesson'
import { trialReport } from '../trial/trialReport'

export interface SamplePage extends StageConfig {
  /** The part whose film speaks. */
  part: string
}

/**
 * The place in this list is the `stageType` of a trial page: 2 gives `story`. A number beyond the
 * list gives an empty part.
 */
const parts = ['', 'new_words', 'story', 'review', 'quiz_time']

/**
 * Stages without pages add nothing, and greetings and transfers are left out. The order of the
 * lesson is kept.
 */
const trialPages = builtInTrialLesson.lessonStages
  .flatMap(({ cfgArrayList }) => cfgArrayList ?? [])
  .filter(({ type }) => type !== 'greeting' && type !== 'transfer')
  .map((page): SamplePage => ({ ...page, lessonId: trialLessonId, part: parts[page.stageType] ?? '' }))

/** Kinds of pages that the trial lesson lacks. */
const others: [part: string, page: Partial<StageConfig>][] = [
  [
    'new_words',
    { type: 'click', res: 'tiger;monkey;parrot', startVideo: 'demo_007', trueVideo: 'demo_014;demo_015;demo_016' },
  ],
  [
    'quiz_time',
    {
      type: 'click_pic',
      res: 'fair;tent_50_110;balloon_490_400;candyfloss_800_110',
      lessonId: 30000,
      startVideo: 'sample_tent',
    },
  ],
  ['quiz_time', { type: 'true_false', res: 'monkey;true', startVideo: 'demo_043' }],
  ['quiz_time', { type: 'test_result', startVideo: 'demo_045' }],
]
const answers = { trueVideo: 'demotesttrue01', falseVideo: 'demotestfalse01' }
/**
 * Fills the fields that a handmade page doesn't name, so that it is a complete `StageConfig`.
 */
const plain = { stage: 0, stageType: 0, res: '', startVideo: '', endVideo: '', maxResVersion: 0, delay: 0.5 }

/**
 * Later spreads win, so `page` must stay last: `click_pic` keeps its lesson 30000 instead of the
 * trial lesson's id, and `click` keeps its own `trueVideo` but takes `falseVideo` from `answers`.
 */
export const samplePages: readonly SamplePage[] = [
  ...trialPages,
  ...others.map(([part, page]) => ({
    ...plain,
    ...answers,
    type: '',
    lessonId: trialLessonId,
    defaultVideo: 'demowaiting',
    part,
    ...page,
  })),
]

/** The results of a child that has answered nearly everything right. */
export const sampleLesson: LessonSoFar = {
  lesson: { id: trialLessonId, unit: 0, number: 0 },
  star: 1,
  right: 7,
  wrong: 2,
  quizRecords: [3, 4, 5, 6, 7, 9, 10, 11, 12, 13, 15, 16, 17, 18, 21, 22, 23, 24, 25, 26, 27, 28].map(stage => ({
    stage,
    score: 1,
  })),
  nextAllowed: true,
  report: { ...trialReport, score: 3.5 },
}

/** Sets the trial lesson as the one at hand: its cards tell where their pictures lie. */
export function openTrialLesson(): void {
  lessonAtHand.detail = builtInTrialLesson
}

/**
 * Throws for an index outside the list instead of returning undefined. `CallSamples` wraps its
 * index around, so it stays within.
 */
export function samplePageAt(index: number): SamplePage {
  const page = samplePages[index]
  if (!page) throw new Error(`there are ${samplePages.length} pages, not ${index}`)
  return page
}
