import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { fileNameOf } from './appFolders'
import { contentHashIn } from './downloadResource'
import { lessonDetail } from './lessonDetail'
import { fileNamesFor, filesOfLesson } from './lessonFiles'

const cardList = [
  { name: ' Tiger ', imageUri: 'cards/Tiger.png' },
  { name: 'cat', imageUri: 'https://one.cn/cat.png' },
  { name: 'air' },
]

test('missing fields of a lesson have their defaults', () => {
  const lesson = parse(lessonDetail, { stuLesson: {}, lessonStages: [{ cfgArrayList: [{ delay: 0 }, { delay: 3 }] }] })
  expect(lesson.lessonStages[0]?.cfgArrayList).toMatchObject([{ delay: 0.5, maxResVersion: 0, res: '' }, { delay: 3 }])
  expect(lesson.stuLesson).toMatchObject({ addHls: 0, addMagicCount: 0, stuLessonStages: [] })
  expect(parse(lessonDetail, {})).toEqual({ lessonStages: [] })
  expect(() => parse(lessonDetail, { title: 1 })).toThrow()
})

test('the files of a lesson, with the pictures of its cards that are not listed', () => {
  const resourceList = [
    { fileName: "it's.mp3", fileUrl: 'a/its.mp3' },
    { fileName: 'cat.png', fileUrl: 'a/cat.png' },
  ]
  const files = filesOfLesson(parse(lessonDetail, { resourceList, cardList }), 7)
  expect(files.map(({ keyId, fileUrl }) => [keyId, fileUrl])).toEqual([
    ['7_it-s.mp3', 'a/its.mp3'],
    ['7_cat.png', 'a/cat.png'],
    ['7_cards/Tiger.png', 'cards/Tiger.png'],
  ])
})

test.each([
  [' Otter ', 'pic', ['otter.jpeg', 'Otter.jpeg']],
  ['Swim', 'video', ['swim.mp4', 'Swim.mp4']],
  ['tiger', 'card', ['Tiger.png', 'tiger']],
  ['lion', 'card', ['lion.png', 'lion.png']],
  ['a/Map.webp', 'card', ['map.webp', 'Map.webp']],
  ['Door.x', 'click_pic', ['door.x.png', 'Door.x.png']],
  ['cards/Tiger.png', undefined, ['Tiger.png', 'Tiger.png']],
])('"%s" in a script element "%s" is looked for as %j', (resource, kind, names) => {
  expect(fileNamesFor(resource, kind, parse(lessonDetail, { cardList }))).toEqual(names)
})

test.each([
  ['a/b/c.png ', 'c.png'],
  ['..', ''],
  ['a/..', ''],
  ['..\\c.png', ''],
  ['a/', ''],
  [null, ''],
])('the file "%s" is kept as "%s"', (path, name) => {
  expect(fileNameOf(path)).toBe(name)
})

test('the hash of a file, alone or in its path', () => {
  const hash = '0123456789abcdef0123456789abcdef'
  expect([hash.toUpperCase(), `books/duck/${hash}/1.mp3`, `x/${hash}.png`].map(contentHashIn)).toEqual([
    hash,
    hash,
    hash,
  ])
  expect(['otter.png', `${hash}0`, undefined].map(contentHashIn)).toEqual([undefined, undefined, undefined])
})
