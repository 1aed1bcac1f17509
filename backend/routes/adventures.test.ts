import type { Request } from 'express'
import { expect, test } from 'vitest'
import { newAccount } from '../model/account'
import { daysInRow } from '../model/challenge'
import { currentCard } from '../model/progress'
import { notesOf } from '../model/studyNotes'
import type { Services } from '../services'
import { courses } from './courses'
import { reports } from './reports'

const endpoints = { ...courses, ...reports }

test('an adventure brings experience with each part, gems with the last, and then its letter', () => {
  const child = newAccount(1, 0, {})
  const ask = (address: keyof typeof endpoints, fields: Record<string, unknown>) => {
    const services = { now: () => 1_000_000 } as Services
    const request = { get: () => 'moq.example', protocol: 'https' } as unknown as Request
    // biome-ignore lint/suspicious/noExplicitAny: the test reads a few parts of each answer
    return endpoints[address]?.answer({ child, fields: { lessonId: 1, ...fields }, services, request }) as any
  }
  const finish = (part: number, score: number) => {
    const { addHls, addMagicCount, stage } = ask('POST /v1/stuLesson2/completeAndQuiz', {
      lessongStageId: 10 + part,
      score,
    })
    return [stage, addHls, addMagicCount]
  }
  // The quiz doesn't count without the parts before it.
  expect(finish(4, 1)).toEqual([0, 0, 0])
  expect(daysInRow(child, 1_000_000)).toBe(0)
  expect(finish(1, 1)).toEqual([1, 0, 10])
  // The day counts, and the notes tell what was done, though three parts are left.
  expect(daysInRow(child, 1_000_000)).toBe(1)
  expect(notesOf(child, 0)(0).data.task_core_new_course).toEqual({ items: [{ taskValue: 'Hello, Moq!的一部分' }] })
  expect(finish(2, 0)).toEqual([2, 0, 0])
  expect(finish(3, 1)).toEqual([3, 0, 10])
  expect(() => ask('GET /v1/lesson/studyReport', {})).toThrow()
  const counts = () => ask('GET|POST /v1/lesson/studyNewStatus', {})
  expect(counts()).toMatchObject({ cardCount: 0, sentenceCount: 0 })
  expect(finish(4, 0.5)).toEqual([4, 20, 5])
  expect(currentCard(child)?.id).toBe(2)
  expect(ask('GET /v1/lesson/studyReport', {})).toMatchObject({
    score: 2.5,
    wordNum: 7,
    sentenceList: [{ sentence: "I'm Moq." }, { sentence: 'Are you Jim?' }],
    rewordList: [{ type: 'pictureBook', name: 'Hello, Moq!' }, { type: 'audio' }],
  })
  expect(counts()).toMatchObject({ cardCount: 7, sentenceCount: 2 })
  // A result that is sent again counts once; a better one only adds what is better.
  expect(finish(4, 0.5)).toEqual([4, 0, 0])
  expect(finish(2, 1)).toEqual([4, 0, 10])
})
