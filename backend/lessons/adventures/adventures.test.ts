import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { isAssessableContentType } from '@/adventure/call/callRules'
import { lessonDetail } from '@/core/resources/lessonDetail'
import { fileNamesFor } from '@/core/resources/lessonFiles'
import { lookAlike } from '../../content'
import { wordDrawing } from '../../resources/wordDrawings'
import { cardsOfLesson } from '../../routes/packages'
import { type Adventure, adventures } from './Adventure'
import { callOf, calls, filesOf } from './files'
import { pagesOf } from './pages'
import { regions } from './pictures'

const parts = [
  ['new_words', 1],
  ['review', 3],
  ['quiz_time', 4],
] as const
const withoutFiles = ['title', 'assess_txt', 'greeting', 'transfer', 'result', 'lesson_end', 'report', 'gift']
const each = adventures.map((adventure): [string, Adventure] => [adventure.course.title, adventure])

test.each(each)('%s: whatever its pages name can be played, heard and seen', (_, adventure) => {
  const cards = cardsOfLesson(adventure.card)
  const lesson = parse(lessonDetail, { cardList: cards })
  const files = [...Object.keys(filesOf(adventure)), ...cards.map(({ imageUri }) => imageUri.replace('lessons/', ''))]
  for (const [part, stage] of parts) {
    const steps = calls[part](adventure).flatMap(({ start, end, right = [], wrong }) => [start, end, ...right, wrong])
    const texts = new Set(steps.map(clip => JSON.stringify(clip)))
    expect(texts.size).toBe(new Set(steps.map(clip => clip?.name)).size)
    const clips = callOf(adventure, calls[part](adventure)).clips.map(({ name }) => name)
    for (const page of pagesOf(adventure, stage)) {
      const said = [page.startVideo, page.endVideo, page.falseVideo, page.defaultVideo, ...page.trueVideo.split(';')]
      expect(said.filter(clip => clip && !clips.includes(clip))).toEqual([])
      const named = withoutFiles.includes(page.type)
        ? []
        : page.res.split(';').filter(name => !/^(true|false)$/.test(name))
      expect(named.filter(name => !files.includes(fileNamesFor(name, page.type, lesson)[0]))).toEqual([])
    }
  }
  expect([...adventure.main, ...adventure.others].filter(({ id }) => !wordDrawing(id))).toEqual([])
})

test.each(each)('%s: nine questions, each with one right answer', (_, adventure) => {
  const { main, talks, course, words } = adventure
  const questions = pagesOf(adventure, 4).filter(({ type }) => isAssessableContentType(type))
  expect(questions.map(({ type }) => type).sort()).toEqual([
    'assess',
    'assess',
    'assess_txt',
    'click_pic',
    'img',
    'img',
    'select',
    'select',
    'true_false',
  ])
  for (const { type, res } of questions) {
    const answers = res.split(';')
    expect(new Set(answers).size, type).toBe(answers.length)
  }
  const [first, second, third] = main
  expect([lookAlike(first, second), lookAlike(first, third), lookAlike(second, third)]).toEqual([false, false, false])
  expect(new Set(regions(adventure).map(({ name }) => name.replace(/^[a-z-]+_/, ''))).size).toBe(3)
  // Both patterns are heard, word for word.
  const heard = talks.map(({ lines }) => lines.join(' '))
  expect(course.patterns.filter(({ en }) => !heard.some(lines => lines.includes(en)))).toEqual([])
  expect(Object.keys(words)).toHaveLength(3)
})
