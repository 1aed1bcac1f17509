import { expect, test } from 'vitest'
import { isOn, linesOf, pagesOf } from './noteLines'

const words = (count: number) => ({ words: Array.from({ length: count }, (_, index) => ({ word: `w${index}` })) })
const texts = (data: Record<string, unknown>) =>
  linesOf({ date: '6月12日', data }).flatMap(line => ('text' in line ? line.text : line.words.length))

test('a day tells what was done in a fixed order, and leaves out what it can’t read', () => {
  expect(
    texts({
      task_jctb_learning: { items: [{ taskValue: 'Unit 1,course_listen,ai_dialogue,other' }, { taskValue: 'Unit 2' }] },
      task_level_up: { items: [{ taskValue: '4,varn' }, { taskValue: '4' }] },
      task_beat_words: { items: [{ taskValue: 'Pets,8,3' }, { taskValue: 'Toys,0,0' }] },
      task_unit_review: null,
      word_new_learn: words(4),
      word_review: { words: 'apple' },
      task_core_new_course: 7,
      new_friend: { items: [{ taskValue: 'Leo' }] },
    }),
  ).toEqual([
    '6月12日',
    '完成了复习任务',
    '学习了新单词：',
    3,
    1,
    '学习单词包:Pets(共8个单词)',
    '完成了教材同步Unit 1的课文熏听AI对话',
    '哈哈，升级啦，我现在是第4级Otter了，庆祝一下！',
  ])
  expect(texts({})).toEqual(['6月12日'])
})

test('a line that would reach the end of its page begins the next one, below the date', () => {
  expect(pagesOf([60, 500, 370, 10])).toEqual([
    [0, 1, 2],
    [0, 3],
  ])
  expect(pagesOf([60, 1200, 10])).toEqual([[0], [0, 1], [0, 2]])
})

test('what was learnt takes its heading along, unless no page has room for all of it', () => {
  const isBelow = [false, false, false, true, true]
  expect(pagesOf([60, 500, 60, 150, 150], isBelow)).toEqual([
    [0, 1],
    [0, 2, 3, 4],
  ])
  expect(pagesOf([60, 300, 60, 400, 400], isBelow)).toEqual([
    [0, 1, 2, 3],
    [0, 2, 4],
  ])
})

test.each([
  ['1月2日', true],
  ['2027-01-02', true],
  ['2027-01-12', false],
  ['', false],
])('notes of "%s" are those of the second of January: %s', (date, expected) => {
  expect(isOn({ month: 1, day: 2 }, { date, data: {} })).toBe(expected)
})
