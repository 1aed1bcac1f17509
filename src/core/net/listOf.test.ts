/*
 * Runs whole, broken and empty lists through `listOf`; a failed parse is compared as undefined, so
 * a list with only broken entries can't pass for an empty one.
 */
import { object, safeParse, string } from 'valibot'
import { expect, test } from 'vitest'
import { listOf } from './listOf'

const cat = { name: 'cat' }
const dog = { name: 'dog' }
test.each([
  ['keeps the others where one is broken', [cat, { name: null }, dog], [cat, dog]],
  ['may be empty', [], []],
  ['is no empty list where all are broken', [null, { name: 3 }], undefined],
])('a list %s', (_, items, read) => {
  const result = safeParse(listOf(object({ name: string() })), items)
  expect(result.success ? result.output : undefined).toEqual(read)
})
