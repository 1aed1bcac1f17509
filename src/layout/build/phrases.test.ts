/*
 * Checks which pieces of a text stay whole and how many lines it takes, without measuring real
 * letters.
 */
import { expect, test } from 'vitest'
import { linesTaken, phrasesOf, wordsOf } from './phrases'

test.each([
  ['a line for each', '网络异常，请稍后重试', 2, 8, '网络异常，|请稍后重试'],
  ['short ones share a line', '走，去玩，去小岛上找朋友', 2, 10, '走，|去玩，|去小岛上找朋友'],
  ['a title stays whole', '请先看一看《用户协议》和《隐私政策》', 2, 13, '请先看一看|《用户协议》和|《隐私政策》'],
  ['too few lines for whole phrases', '今天的任务都完成了，明天再来吧', 1, 10, '今天的任务都完成了，明天再来吧'],
  ['a phrase longer than any line', '先测一测看看从哪里开始学，走', 3, 8, '先测一测看看从哪里开始学，走'],
  ['letters are narrow', "Hi! I'm Moq.，你好", 2, 9, "Hi! I'm Moq.，|你好"],
  ['whoever breaks lines by hand knows better', '你好，\n小朋友', 2, 10, '你好，\n小朋友'],
])('%s', (_, text, lines, room, phrases) => {
  expect(phrasesOf(text, lines, room).join('|')).toBe(phrases)
})

test('a line ends with a whole word', () => {
  expect(wordsOf('收到的单词包')).toContain('单词')
})

// Each character measures 1 here: "Christopher" just fits into 11, but in 10 no break helps.
test.each([
  ['Christopher Alexander', 11, 2],
  ['Christopher Alexander', 10, Number.POSITIVE_INFINITY],
  ['Look, a hot-air balloon!', 8, 3],
  ['欧阳上官雨桐', 4, 2],
])('"%s" in lines of %i letters takes %d', (text, room, lines) => {
  expect(linesTaken(text, room, words => words.length)).toBe(lines)
})
