/*
 * Checks the fallbacks: `witch/jump_witch` first loses `_witch`, then its folder becomes `normal`,
 * which gives `normal/jump`.
 */
import { expect, test } from 'vitest'
import { roleActions } from './roleActions'

test.each([
  ['normal', 'jump', ['normal/jump', 'normal/jump', 'normal/stand']],
  ['witch', 'jump_witch', ['witch/jump_witch', 'normal/jump', 'normal/stand']],
])('with the skin %s, "%s" has its ways out', (skin, action, expected) => {
  expect(roleActions(skin, action)).toEqual(expected)
})
