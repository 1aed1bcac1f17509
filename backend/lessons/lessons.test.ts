import { inflateSync } from 'node:zlib'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { readLessonScript } from '@/core/script/readLessonScript'
import { ScriptAssets } from '@/core/script/ScriptAssets'
import { UserAccount } from '@/core/user/UserAccount'
import { pairAt } from '@/lesson/stage/castOfScene'
import { setDebugLog } from '@/platform/log'
import { roleNamed, roleTable } from '../../design/skeletons/figures/roles'
import { characters, courses, wordById } from '../content'
import { cards } from '../model/catalogue'
import { recipeFor } from '../resources/recipes'
import { lineOf } from '../resources/spokenLines'
import { heardIn } from './heard'
import { isNamed } from './lines'
import { askedItem, keySentenceOf, questionsOf } from './questionBank'
import { questionItem } from './questions'
import { lessonScript } from './script'
import { taskSections } from './tasks'
import { wrongOrders } from './wrongOrders'

let log: string[]
beforeEach(() => {
  log = []
  setDebugLog(line => log.push(line))
})
afterEach(() => {
  setDebugLog(() => {})
  vi.unstubAllGlobals()
})

const lessons = cards.filter(card => card.course)
const scriptOf = async (path: string) =>
  readLessonScript(JSON.parse(inflateSync(Buffer.from((await recipeFor(path)?.make()) ?? '')).toString()))

test('every course can be played whole: its lines in order, and each of its questions, about nothing new', async () => {
  expect(lessons).toHaveLength(courses.length)
  const taught = new Set<string>()
  for (const { level, courseNumber, course } of lessons) {
    const items = (await scriptOf(`courses/publish/${level.band}/${courseNumber}.jzst`))?.items ?? []
    const lines = items.flatMap(item =>
      item.type === 'dialogue' ? item.text : item.type === 'assess' ? item.assess_text : [],
    )
    const { dialogue = [], questions = [] } = course ?? {}
    const toSay = questions.filter(({ kind }) => kind === 'say')
    expect(lines).toEqual([...dialogue, ...toSay.map(({ explain }) => explain)].map(({ en }) => en))
    expect(items.filter(item => item.type === 'select')).toHaveLength(questions.length - toSay.length)
    for (const id of course?.wordIds ?? []) taught.add(id)
    const pictures = items.flatMap(item => (item.type === 'select' && item.images) || [])
    const things = pictures.map(card => card.replace(/^\d+-/, ''))
    expect(things.filter(id => wordById(id) && !taught.has(id))).toEqual([])
    expect(items[0]).toMatchObject({ type: 'scene', name: course?.scene })
  }
  expect(log).toEqual([])
})

const isCalled = (name: string, text: string) => new RegExp(`(^|[,.!?"] )${name}[,!?]|, ${name}\\.`).test(text)

test('nobody speaks to themselves, neither in a play nor in its questions', () => {
  const toThemselves = courses.flatMap(course => {
    const asked = [keySentenceOf(course), ...questionsOf(course)].map(askedItem)
    return heardIn([lessonScript(course), asked]).filter(({ speaker, text }) => {
      const name = characters.find(({ id }) => id === speaker)?.name
      return name !== undefined && isCalled(name, text)
    })
  })
  expect(toThemselves).toEqual([])
})

test('nobody asks the child about themselves', () => {
  const aboutThemselves = courses.flatMap(course => {
    const { items = [] } = readLessonScript(lessonScript(course)) ?? {}
    return items.flatMap(item => {
      // A sentence that is only heard may be one of their own lines.
      if (item.type !== 'select' || item.image_only) return []
      const { character = '', text = '' } = item
      return isNamed(character, text) ? `${course.id}: ${character} asks "${text}"` : []
    })
  })
  expect(aboutThemselves).toEqual([])
})

test('nobody asks everything after a play', () => {
  const alone = courses.filter(course => {
    const after = course.questions.filter(({ behind }) => !behind)
    return new Set(after.map(question => questionItem(course, question).character)).size < 2
  })
  expect(alone.map(({ id }) => id)).toEqual([])
})

/** By phone, or on the way in, somebody is heard right before or after; who is asked where they are may be anywhere. */
test('whoever plays along is called by name only where they are', () => {
  const absent = courses.flatMap(course => {
    const { dialogue } = course
    const items = readLessonScript(lessonScript(course))?.items ?? []
    const itemIndexes = items.flatMap(({ type }, itemIndex) =>
      type === 'dialogue' || type === 'assess' ? itemIndex : [],
    )
    return dialogue.flatMap(({ en }, index) => {
      if (/where are you/i.test(en)) return []
      const itemIndex = itemIndexes[index] ?? 0
      // Twice, so that whoever says the line has come in, and the play hasn't gone on to another place yet.
      const said = items.toSpliced(itemIndex, 0, ...items.slice(itemIndex, itemIndex + 1))
      const scene = items.slice(0, itemIndex).findLast(item => item.type === 'scene')
      const speakersOf = (lines: typeof dialogue) => lines.map(({ speaker }) => speaker).filter(who => who !== 'player')
      const there = [
        ...pairAt(said, itemIndex + 1).pair,
        ...(scene?.things ?? []).flatMap(thing => thing.split('_')),
        speakersOf(dialogue.slice(0, index)).at(-1),
        speakersOf(dialogue.slice(index + 1))[0],
      ]
      const cast = characters.filter(({ id }) => speakersOf(dialogue).includes(id))
      const missing = cast.filter(({ id, name }) => isCalled(name, en) && !there.some(who => who?.includes(id)))
      return missing.map(({ name }) => `${course.id}, line ${index + 1}: ${name}`)
    })
  })
  expect(absent).toEqual([])
})

test('whoever acts in a play knows how to', () => {
  const unknown = courses.flatMap(course => {
    const { items = [] } = readLessonScript(lessonScript(course)) ?? {}
    return items.flatMap(item => {
      if (item.type !== 'dialogue' || !item.character || !item.action) return []
      return `normal/${item.action}` in (roleNamed(item.character)?.animations ?? {}) ? [] : [item]
    })
  })
  expect(unknown).toEqual([])
})

test('whatever a lesson needs on the device has a recipe; everybody in it has a figure and a voice', async () => {
  vi.stubGlobal('fetch', async () => Response.json(roleTable()))
  UserAccount.instance.setInfo({ id: 1, stuInfo: { name: 'Lily' } })
  const lacking: string[] = []
  for (const { level, courseNumber, course } of lessons) {
    const needed = new ScriptAssets({ level: level.band, name: courseNumber, speaker: 'moq' })
    await needed.collect(lessonScript(course!).scripts)
    const { vocab_dialog, ...sections } = taskSections(course!)
    for (const { scripts } of [vocab_dialog, ...Object.values(sections)]) await needed.collect(scripts)
    for (const picture of vocab_dialog.images) needed.addPicture(picture)
    for (const part of ['align', 'words'])
      needed.add(part, `courses/publish/${level.band}/${courseNumber}_${part}.jzst`)
    lacking.push(...[...needed.assets.values()].filter(address => !recipeFor(address)))
  }
  expect(lacking).toEqual([])
  const voices = characters.map(({ voice }) => voice.join())
  expect(new Set(voices).size).toBe(voices.length)
  expect(characters.map(({ id }) => id).filter(id => !(id in roleTable()))).toEqual([])
})

test.each([
  ['a line', 'are_you_moq', 'Are you Moq?'],
  ['a piece of a line, before the name', 'hi', 'Hi,'],
  ['a gap', "what's_name", "What's... name?"],
  [
    "the teacher's report, without the words that the app puts in",
    "good_work_let's_say_this_again_wrongwords",
    "Good work! Let's say this again.",
  ],
  ["a child's name", 'mary_ann', 'mary ann'],
])('%s is read from the name of its sound', (_, stem, text) => {
  expect(lineOf(stem)).toBe(text)
})

test.each([
  ['I can jump, too!', ['I jump too, can!', 'I too jump, can!']],
  ["It's cold but sunny.", ["It's but sunny cold.", "It's cold sunny but."]],
  ['Is it blue?', ['Is blue it?']],
])('nobody would say "%s" in these orders', (sentence, orders) => {
  expect(wrongOrders(sentence.split(' '))).toEqual(orders)
})
