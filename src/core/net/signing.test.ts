/*
 * Checks the text that gets signed, and the signature made from it, against one fixed stamp, so
 * that the expected values stay the same in every run.
 */
import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { buildRequestSignature, type RequestBody, signedText } from './signing'

const stamp = { appVersion: '2.1.0_45', nn: 123, tt: 1_700_000_000_000 }
const about = 'appVersion=2.1.0_45&nn=123&tt=1700000000000'

/**
 * The file is a Blob, which the signed text leaves out: only the token counts, without its blank.
 */
const withFile = new FormData()
withFile.set('token', 'a b')
withFile.set('file', new Blob(['sound']))

// Blanks go, ":" becomes "=" and "," becomes "&", also inside values: 'x y:1,2' gives "xy=1&2".
// Keys sort as text, so 10 comes before 9.
test.each<[string, RequestBody, string]>([
  ['no body', undefined, about],
  ['an empty body', {}, about],
  ['an empty list', [], `[]&${about}`],
  ['texts with marks and blanks', { b: 2, a: 'x y:1,2', c: null }, `a=xy=1&2&b=2&c=&${about}`],
  ['maps inside', { list: [{ z: 1, y: true }], map: { z: 0.5, y: 'é' } }, `list=[y=true&z=1]&map=y=é&z=0.5&${about}`],
  ['keys like numbers', { words: { 9: 'a', 10: 'b' } }, `words=10=b&9=a&${about}`],
  ['a form with a file', withFile, `token=ab&${about}`],
])('the signed text of %s', (_, body, signed) => {
  expect(signedText(body, stamp)).toBe(signed)
})

test('the signature joins the text with the hashed key', () => {
  const md5 = (text: string) => createHash('md5').update(text).digest('hex')
  expect(buildRequestSignature({ a: '好' }, stamp, 'key')).toEqual({
    appVersion: '2.1.0_45',
    nn: '123',
    tt: '1700000000000',
    sg: md5(`a=好&${about}&${md5('key')}`),
  })
})
