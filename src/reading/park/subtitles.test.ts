import { expect, test } from 'vitest'
import { lineAt, parseSubtitleText } from './subtitles'

const read = (text: string) => parseSubtitleText(text).map(({ number, start, end, text }) => [number, start, end, text])

test.each([
  [
    'SubRip',
    '7\n00:00:01,500 --> 00:00:02,250\nHello!\n\n8\n00:01:03,000 --> 00:01:04,000\nYes.',
    [
      [7, 1.5, 2.25, 'Hello!'],
      [8, 63, 64, 'Yes.'],
    ],
  ],
  [
    'of another system, without hours and numbers',
    'WEBVTT\r\n\r\n00:01.5 --> 00:02.250\r\nHello!',
    [[1, 1.005, 2.25, 'Hello!']],
  ],
  ['marks and spaces', '1\n00:01.000 --> 00:02.000\nA <i>red</i>  kite', [[1, 1, 2, 'A red kite']]],
  [
    'in any order',
    '1\n00:05.000 --> 00:06.000\nB\n\n2\n00:01.000 --> 00:02.000\nA',
    [
      [2, 1, 2, 'A'],
      [1, 5, 6, 'B'],
    ],
  ],
  ['the same time twice', '1\n00:01.000 --> 00:02.000\nA\n\n2\n00:01.000 --> 00:02.000\nA kite', [[2, 1, 2, 'A kite']]],
  ['one line in two parts', '1\n00:01.000 --> 00:02.000\nA\n\n2\n00:02.040 --> 00:03.000\nA', [[1, 1, 3, 'A']]],
  ['what makes no sense', 'x\n\n2\nsoon --> later\nA\n\n3\n00:01.000 --> 00:02.000\n', []],
])('%s', (_, text, expected) => expect(read(text)).toEqual(expected))

test('between two lines the one before stays marked', () => {
  const cues = parseSubtitleText('1\n00:01.000 --> 00:02.000\nA\n\n2\n00:05.000 --> 00:06.000\nB')
  expect([0, 1, 2, 4.9, 5, 99].map(seconds => lineAt(cues, seconds))).toEqual([-1, 0, 0, 0, 1, 1])
})
