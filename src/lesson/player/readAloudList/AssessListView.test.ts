import { expect, test } from 'vitest'
import { AssessListView } from './AssessListView'

test('a child that has tapped the wrong line can tap another one at once', () => {
  const list = new AssessListView(['One.', 'Two.'], 'free', () => {})
  const heardAfter = (line: number) => {
    list.tap(line)
    return list.takeTap()
  }
  expect([0, 0, 1].map(heardAfter)).toEqual([0, undefined, 1])
})
