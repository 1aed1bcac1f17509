import { parse } from 'valibot'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { setDebugLog } from '@/platform/log'
import { spokenPieces, withChildName } from './childName'
import { lessonConfigFile } from './lessonConfig'
import { readLessonScript } from './readLessonScript'

let log: string[]
beforeEach(() => {
  log = []
  setDebugLog(line => log.push(line))
})
afterEach(() => setDebugLog(() => {}))

const itemsOf = (...scripts: unknown[]) => readLessonScript({ scripts })?.items

test.each([
  ['without a type, somebody speaks', { character: 'jim', text: 'Hi!' }, { type: 'dialogue', character: 'jim' }],
  ['a question from the question bank', { id: 7, scriptsAll: { type: 'delay', time: 1 } }, { type: 'delay', time: 1 }],
  ['a text for a number', { type: 'delay', time: '1.5' }, { type: 'delay', time: 1.5 }],
  ['milliseconds for seconds', { type: 'delay', time: 1500 }, { type: 'delay', time: 1.5 }],
  ['a number for a text', { text: 12, delay: 'soon' }, { type: 'dialogue', text: '12' }],
  ['a text for a choice', { text: 'Hi!', image: 'cat', image_only: 'True' }, { image_only: true }],
  ['no further try', { type: 'assess', assess_text: 'Hi!', retry: 0 }, { retry: false }],
  [
    'what follows an answer, without what is broken in it',
    {
      type: 'select',
      options: ['a', 'b'],
      feedback: [null, [{ text: 'No!' }, 5]],
      answer_analysis: { type: 'dance' },
    },
    { feedback: [[], [{ type: 'dialogue', text: 'No!' }]], answer_analysis: undefined },
  ],
  [
    'a question that names nobody',
    { type: 'select', question_type_id: 5, character: null, text: 'Who?', options: ['Jim'] },
    { character: 'moq', text: 'Who?' },
  ],
  [
    'items inside an item',
    { type: 'scripts', question_type_id: '11', scripts: [{ text: 'Hi!' }, { type: 'scene' }] },
    { question_type_id: 11, scripts: [{ type: 'dialogue', text: 'Hi!' }] },
  ],
])('an item is read: %s', (_, given, item) => {
  expect(itemsOf(given)).toMatchObject([item])
})

test.each([
  ['no item', null],
  ['no item', ['a']],
  ['an unknown type', { type: 'dance' }],
  ['no right answer', { type: 'select', options: [], text: 'Who?' }],
  ['no answers', { type: 'select', text: 'Who?' }],
  ['nothing to read aloud', { type: 'assess', text: 'Hi!' }],
  ['no place', { type: 'scene' }],
])('an item that nobody can play is left out and noted: %s', (_, broken) => {
  expect(itemsOf({ text: 'Hi!' }, broken, { text: 'Bye!' })).toMatchObject([{ text: 'Hi!' }, { text: 'Bye!' }])
  expect(log).toHaveLength(1)
})

test.each([undefined, null, 'text', [], {}, { scripts: {} }])('%j is no script', given => {
  expect(readLessonScript(given)).toBeUndefined()
})

test('what stands around a lesson may be missing or broken', () => {
  expect(parse(lessonConfigFile, null)).toEqual({})
  const config = parse(lessonConfigFile, {
    task_dialog: 'none',
    vocab_dialog: { new_vocab: ['otter'], images: [null] },
    sentence_dialog: { sentence: "I'm Moq.", scripts: [{ text: "I'm Moq." }, {}.toString] },
  })
  expect(config.task_dialog).toBeUndefined()
  expect(config.vocab_dialog).toEqual({ new_vocab: ['otter'], images: [null], scripts: [] })
  expect(config.sentence_dialog?.scripts).toHaveLength(1)
})

test('the child is called by name', () => {
  expect(withChildName('Hi, <player>! <Player>?', '$& Ann')).toBe('Hi, $& Ann! $& Ann?')
  expect(spokenPieces('Hi, <player>! Come on.')).toEqual(['Hi, ', '<player>', '! Come on.'])
})
