/*
 * Checks the study set's rules for learning time, row titles and the next item, and that saved
 * lists survive a round trip through the settings.
 */
import { expect, test } from 'vitest'
import { appSettings } from '@/platform/settings'
import { nextSlot, readLearnLists, type Slot, saveLearnLists, secondsFor, slotTitle } from './studySet'

const words = (...all: string[]) => all.map(word => ({ word }))

// The seconds aren't rounded here, as 19.5 shows.
test.each<[Slot, object[], number]>([
  [1, [{ texts: ['Hello, Tom!', 'Hi.'] }], 13],
  [3, words('cat', 'dog', 'cat'), 90],
  [5, [{ target_sentence: ['Good morning!'] }], 19.5],
])('module %i with %j takes %d seconds', (slot, contents, seconds) => {
  expect(secondsFor(slot, contents)).toBe(seconds)
})

// A title leaves out whole names and never cuts one. The number at its end counts all names: 等4个
// follows three of four.
test.each([
  [['kitchen'], 'kitchen'],
  [['name', 'girl', 'new'], 'name、girl、new'],
  [['name', 'girl', 'boy', 'classmate'], 'name、girl、boy等4个'],
  [['How to Make a Fruit Boat', 'Soup'], 'How to Make a Fruit Boat等2个'],
  [[], ''],
])('a row for %j names whole words: "%s"', (named, title) => {
  expect(slotTitle(2, { done: 0, list: words(...named), costTime: 0 })).toBe(title)
})

test('what was put together is there again, but for what can not be read; the first that is not learnt comes next', () => {
  const item = (done: number) => ({ done, list: words('cup'), costTime: 30 })
  saveLearnLists({ 2: item(2), 3: item(1), 4: item(0), 5: item(0) }, { unitId: 13104 })
  // Breaks the stored JSON of slot 5 only, which must not cost the other slots their lists.
  appSettings.set(appSettings.keys().find(key => key.endsWith('learnlist5')) ?? '', '[{"word"')
  const set = readLearnLists()
  expect(set).toEqual({ 2: item(2), 3: item(1), 4: item(0) })
  // Slot 2 is learnt, so slot 3 comes next: begun, with done at 1, still counts as not learnt.
  expect(nextSlot(set)).toBe(3)
  expect(nextSlot({ 2: item(2) })).toBeUndefined()
})
