/*
 * Signs one form with the app's own code and with the server's, and expects the same result; the
 * numbers are given as text here, as headers arrive.
 */
import { expect, test } from 'vitest'
import { buildRequestSignature } from '@/core/net/signing'
import { signatureOf } from './signature'

test('a form with a photo has the signature that the app gave it: files are not signed', () => {
  const form = new FormData()
  form.set('name', 'my page')
  form.set('file', new File(['a photo'], 'page.jpg'))
  const { sg, ...headers } = buildRequestSignature(form, { appVersion: '1.0.0_1', nn: 7, tt: 9 }, 'key')
  expect(signatureOf(Object.fromEntries(form), { appVersion: '1.0.0_1', nn: '7', tt: '9', ...headers }, 'key')).toBe(sg)
})
