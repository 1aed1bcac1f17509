import { nullish, number, object, string } from 'valibot'
import { expect, test } from 'vitest'
import { readReply } from './ApiReply'
import { textIn } from './fields'
import { listOf } from './listOf'

const names = listOf(string())
const page = object({ content: names })
const child = object({ id: number() })
test.each([
  ['null for an empty list', { status: 0, result: null }, names, []],
  ['a page without its list', { status: 0, result: {} }, page, { content: [] }],
  ['nothing for an empty page', { status: 0 }, nullish(page, {}), { content: [] }],
  ['{} for a child that it lacks', { status: 0, result: {} }, child, undefined],
  [
    'names alone, or in records',
    { status: 0, result: ['Ben', { id: 7, name: 'Leo' }] },
    listOf(textIn('name')),
    ['Ben', 'Leo'],
  ],
  ['a refusal in place of a list', { status: 1, result: null }, names, undefined],
])('a server may send %s', (_, given, shape, result) => {
  const reply = readReply<unknown>(given, shape)
  expect(typeof reply === 'string' ? reply : reply.result).toEqual(result)
})
