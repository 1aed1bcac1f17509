/*
 * Follows one child through a textbook unit and checks what each settlement leaves behind. `askAs`
 * ties the child to three groups of endpoints, so that lessons, games and status all work on the
 * same account. Results are read back through other endpoints and the day's notes, not just from
 * the answers.
 */
import type { Request } from 'express'
import { expect, test } from 'vitest'
import { type Account, newAccount } from '../model/account'
import { dayOf } from '../model/days'
import { notesOf } from '../model/studyNotes'
import { unitById } from '../model/textbooks'
import type { Services } from '../services'
import { courses } from './courses'
import { lessons } from './lessons'
import { textbooks } from './textbooks'

const now = Date.parse('2026-05-04T09:00:00+08:00')
const kitchen = 13104

function askAs(child: Account) {
  return (address: keyof typeof textbooks, fields: Record<string, unknown>) => {
    const endpoint = textbooks[address] ?? lessons[address] ?? courses[address]
    // biome-ignore lint/suspicious/noExplicitAny: each line reads the part that it is about
    return endpoint?.answer({ child, fields, services: { now: () => now } as Services, request: {} as Request }) as any
  }
}

test('a unit keeps the stars of its way; what the child chose by itself brings experience alone, and none twice', () => {
  const child = newAccount(1, 0, {})
  const ask = askAs(child)
  const settle = (module: string, right: number, moduleIndex?: number) =>
    ask('POST /v1/stuBookInfo/settle', {
      jctbUnitId: `${kitchen}`,
      module,
      moduleIndex,
      speakingRightCount: right,
      speakingWrongCount: 10 - right,
    })
  const stars = () => {
    const { moduleList } = ask('GET /v1/stuBookInfo/getUnitModuleList', { bookUnitId: kitchen })
    return moduleList.map(({ star }: { star: number }) => star)
  }

  // Without a `moduleIndex` this is no step of the way: experience comes in, yet all six steps
  // stay at -1, not done.
  expect(settle('WORD_LEARNING', 7)).toMatchObject({ star: 2, addExpValue: 20 })
  expect(stars()).toEqual([-1, -1, -1, -1, -1, -1])
  // The two stars from before have brought 20, so the third adds the missing 10.
  expect(settle('WORD_LEARNING', 10, 0)).toMatchObject({ star: 3, addExpValue: 10 })
  // A worse repeat shows its own star but adds nothing, and the step keeps its 3.
  expect(settle('WORD_LEARNING', 0, 0)).toMatchObject({ star: 1, addExpValue: 0 })
  expect(settle('COURSE_LISTEN', 0, 1)).toMatchObject({ star: 3 })
  const game = { jctbUnitId: kitchen, moduleIndex: 3, readingRightCount: 2, readingWrongCount: 1 }
  // An unfinished game leaves its step at -1; the same answers, 2 right of 3, bring 2 stars once
  // the module is complete.
  ask('POST /v1/userCourse/settleGame', { ...game, isCompleteModule: false })
  expect(stars()).toEqual([3, 3, -1, -1, -1, -1])
  expect(ask('POST /v1/userCourse/settleGame', { ...game, isCompleteModule: true })).toMatchObject({ star: 2 })
  expect(stars()).toEqual([3, 3, -1, 2, -1, -1])

  // Word learning was settled three times but is noted once, in the order in which the modules
  // were first done.
  const today = notesOf(child, dayOf(now))(dayOf(now)).data
  expect(today).toMatchObject({
    task_jctb_learning: { items: [{ taskValue: '三年级上册 Unit 4,word_learning,course_listen,word_game' }] },
  })
  const { cardCount } = ask('GET|POST /v1/lesson/studyNewStatus', {})
  // Repeating the module doesn't count its words again.
  expect(cardCount).toEqual(unitById(kitchen)?.unit.wordIds.length)
  expect(today.word_new_learn?.words).toHaveLength(cardCount)
})
