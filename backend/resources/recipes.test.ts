import { expect, test } from 'vitest'
import { words } from '../content'
import { bookFileNames } from './books'
import { lessonBooks, specialBooks } from './pictureBooks'
import { recipeFor } from './recipes'
import { plays, songs, stories } from './tracks'

test('every word has a card', () => {
  expect(words.filter(({ id }) => !recipeFor(`lessons/${id}.webp`))).toEqual([])
})

test('every file of every picture book can be made', () => {
  const paths = [...lessonBooks, ...specialBooks].flatMap(book => [
    `books/${book.folder}.webp`,
    ...bookFileNames(book).map(name => `books/${book.folder}/${name}`),
  ])
  expect(paths.length).toBeGreaterThan(1000)
  expect(paths.filter(path => !recipeFor(path))).toEqual([])
})

test('every story and song has its sound and its cover', () => {
  const tracks = [...songs, ...stories, ...plays]
  expect(songs).toHaveLength(24)
  expect(stories).toHaveLength(4)
  expect(plays).toHaveLength(30)
  expect(tracks.filter(({ name }) => !recipeFor(`tracks/${name}.mp3`) || !recipeFor(`tracks/${name}.webp`))).toEqual([])
})
