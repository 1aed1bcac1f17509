import { expect, test } from 'vitest'
import { builtInTrialLesson } from '../trial/builtInTrialLesson'
import { afterClip, afterEndVideo, openingClip, type PagePhase } from './callRules'

test.each<[type: string, phase: PagePhase, isLastTry: boolean, step: string]>([
  ['card', 'START', false, 'close'],
  ['card', 'END', false, 'next'],
  ['title', 'END', false, 'leave'],
  ['select', 'START', true, 'turn'],
  ['select', 'DEFAULT', true, 'turn'],
  ['select', 'TRUE', true, 'close'],
  ['select', 'FALSE', true, 'close'],
  ['select', 'FALSE', false, 'turn'],
  ['scratch', 'TRUE', false, 'turn'],
  ['video', 'START', false, 'turn'],
  ['greeting', 'START', false, 'next'],
])('"%s" after the clip %s, the last try %s: %s', (type, phase, isLastTry, step) =>
  expect(afterClip(type, phase, isLastTry)).toBe(step),
)

test('pictures make room for the next page, cards to choose from leave first', () =>
  expect(['pic', 'select'].map(afterEndVideo)).toEqual(['next', 'leave']))

const pageOf = (type: string) =>
  builtInTrialLesson.lessonStages.flatMap(({ cfgArrayList }) => cfgArrayList ?? []).find(page => page.type === type)

test.each<[string, 0 | 0.5 | 1, string]>([
  ['pic', 0, 'demo_002'],
  ['scratch', 0, 'demowaiting'],
  ['result', 1, 'demo_044'],
  ['result', 0.5, 'demo_045'],
  ['result', 0, 'demo_046'],
])('the page "%s" opens, where its quiz brings %f of a star, with the clip %s', (type, star, clip) => {
  const page = pageOf(type)
  expect(page && openingClip(page, star)).toBe(clip)
})
