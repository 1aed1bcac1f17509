/*
 * Checks the task board from the lesson's configuration to the marks after the lesson, the
 * matching of weak words that those marks rest on, and the lines in which the teacher repeats
 * them.
 */
import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { lessonConfigFile } from '@/core/script/lessonConfig'
import { readScriptItems } from '@/core/script/readLessonScript'
import { buildTaskBoard, isWeakWord, markLearnt, reportItems } from './LessonTaskBoard'

test('the list has a row for each word with its card, and one for the sentence', () => {
  // The third image has no word beside it, so it gives no row.
  const config = parse(lessonConfigFile, {
    vocab_dialog: { new_vocab: ['otter', 'Ice cream'], images: ['otter', 'Ice cream', 'more'] },
    sentence_dialog: { sentence: "I'm Moq." },
  })
  const board = markLearnt(buildTaskBoard(config, 'starters', '1.1'), ['otter'])
  expect(board.items).toEqual([
    { text: 'otter', image: 'courses/cards/otter.webp', learnt: false },
    { text: 'Ice cream', image: 'courses/cards/ice_cream.webp', learnt: true },
    { text: "I'm Moq.", learnt: true },
  ])
  expect(buildTaskBoard({}, 'starters', '1.1').items).toEqual([])
})

// Case and punctuation don't count. A single word must match whole, so "an apple" isn't weak
// through "apple"; two texts with spaces match if one holds the other.
test.each([
  ['Apple.', 'apple', true],
  ['a red apple', 'Red apple!', true],
  ['an apple', 'apple', false],
  ['apples', 'apple', false],
])('of "%s", the weak "%s" is a part: %s', (text, weak, isPart) => {
  expect(isWeakWord(['otter', weak], text)).toBe(isPart)
})

test('the teacher says the weak words once more', () => {
  const report = readScriptItems([
    { character: 'davodi', text: 'This again. <WrongWords>', text2: 'These again. <WrongWords>' },
  ])
  const texts = (weak: string[]) => reportItems(report, weak).map(item => item.type === 'dialogue' && item.text)
  // The sentence has a space and isn't counted: one word is left, which keeps `text`. With "boy"
  // there are two, and `text2` is taken.
  expect(texts(['otter', "I'm Moq."])).toEqual(['This again. <WrongWords>', 'otter'])
  expect(texts(['otter', "I'm Moq.", 'boy'])).toEqual(['These again. <WrongWords>', 'otter', 'boy'])
})
