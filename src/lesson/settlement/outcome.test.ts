/*
 * Checks the message and button labels that a lesson's kind and its shares, from 0 to 1, lead to.
 */
import { expect, test } from 'vitest'
import { outcomeOf } from './outcome'

// A test passes from 0.8 on. With 0.7 now, an earlier best of 0.85 still lets the child finish,
// while a best of 0.7 sends it back to the unit.
test.each([
  ['dialogue', { right: 0.2 }, '太棒了，继续加油！', '退出', '继续'],
  ['correction', { right: 1 }, '任务纠错正确率100%', undefined, '完成'],
  ['correction', { right: 0.9 }, '任务纠错正确率90%', '暂时不了', '再学一次'],
  ['correction', { right: 0 }, '任务纠错正确率0%', '暂时不了', '再学一次'],
  ['review', { right: 0, reviewed: 0.75 }, '你完成了75%的复习，继续复习！', '暂时不了', '继续复习'],
  ['review', { right: 0, reviewed: 1 }, '太棒了！复习完成！', undefined, '完成'],
  ['test', { right: 1 }, '太棒了，你完成了测试！', undefined, '完成'],
  ['test', { right: 0.8 }, '太棒了，你已通过了测试！', '再次测试', '完成'],
  ['test', { right: 0.7, best: 0.7 }, '你的测试未通过，继续加油！', '继续复习', '再次测试'],
  ['test', { right: 0.7, best: 0.85 }, '你的测试未通过，继续加油！', '再次测试', '完成'],
] as const)('a %s with %j: "%s"', (kind, figures, message, left, right) => {
  const outcome = outcomeOf(kind, figures)
  expect(outcome.message).toBe(message)
  // Undefined in a row means that there is no left button at all.
  expect(outcome.left?.label).toEqual(left)
  expect(outcome.right.label).toBe(right)
})
