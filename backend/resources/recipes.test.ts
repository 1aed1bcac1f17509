import { expect, test } from 'vitest'
import { words } from '../content'
import { recipeFor } from './recipes'

test('every word has a card', () => {
  expect(words.filter(({ id }) => !recipeFor(`lessons/${id}.webp`))).toEqual([])
})
