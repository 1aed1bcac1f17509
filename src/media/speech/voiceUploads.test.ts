import { expect, test } from 'vitest'
import { uploadNameOf } from './voiceUploads'

test.each([
  ["7_12_It's a duck.", "7_12_It's a duck..mp3"],
  ['7_12_Can you swim?', '7_12_Can you swim.mp3'],
  ['7_hello.mp3', '7_hello.mp3'],
  ['../../settings', '_.._settings.mp3'],
  ['7_his/her', '7_his_her.mp3'],
])('the recording "%s" is stored as "%s"', (key, name) => {
  expect(uploadNameOf(key)).toBe(name)
})
