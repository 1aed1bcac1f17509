import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Course } from '../../backend/content'
import { heardIn } from '../../backend/lessons/heard'
import { lessonScript } from '../../backend/lessons/script'
import { taskSections } from '../../backend/lessons/tasks'
import { lessonRecipe } from '../../backend/resources/lessons'
import { drawn, json, sound } from '../../backend/resources/making'
import { type Recipe, Shelf } from '../../backend/resources/Shelf'
import { letterTimes, speak, voiceOf } from '../../backend/resources/speech'
import { dialogueSoundPath } from '../../src/core/resources/courseAssets'
import { actor, picture, type Svg } from '../art'
import { putFile } from '../putFile'
import { atFair } from './trialLesson'

const hears = (id: string, say: string, zh: string, behind: number) => ({
  ...{ id, kind: 'picture' as const, skill: 'listening', ask: '听一听，选出正确的图片。', behind, say },
  right: id,
  wrong: ['tiger', 'monkey', 'parrot'].filter(other => other !== id),
  explain: { en: say, zh },
})

/** The play of the trial lesson. At the fair somebody says everything that the others say. */
export const trialStory: Course = {
  id: 'trial',
  level: 1,
  number: 1,
  title: 'What Is It?',
  titleZh: '这是什么？',
  goal: '会问“这是什么？”，会说出三种动物',
  scene: 'amusement_park_poster',
  picture: 'tiger',
  wordIds: ['tiger', 'monkey', 'parrot'],
  patterns: [
    { en: 'What is it?', zh: '这是什么？' },
    { en: "It's a tiger.", zh: '是一只老虎。' },
  ],
  task: {
    ...{ en: 'Meet the animals', zh: '认识小动物' },
    ...{ keySentence: "It's a tiger.", keySentenceZh: '是一只老虎。' },
  },
  dialogue: [
    { speaker: 'moq', mood: 'happy', en: 'Look! The fair!', zh: '看！游乐园！' },
    { speaker: 'jim', mood: 'thinking', en: 'What is it, Moq?', zh: 'Moq，这是什么？', picture: 'tiger' },
    { speaker: 'moq', mood: 'happy', en: "It's a tiger!", zh: '是一只老虎！' },
    { speaker: 'player', mood: 'happy', en: "It's a tiger!", zh: '是一只老虎！', childReads: true },
    { speaker: 'jim', mood: 'thinking', en: 'And what is it?', zh: '那这又是什么？', picture: 'monkey' },
    { speaker: 'player', mood: 'happy', en: "It's a monkey!", zh: '是一只猴子！', childReads: true },
    { speaker: 'joe', mood: 'excited', en: "Yes! I'm a monkey! I'm Joe!", zh: '对！我是猴子！我是 Joe！' },
    { speaker: 'parrot', mood: 'happy', en: "I'm Joe! I'm Joe!", zh: '我是 Joe！我是 Joe！' },
    { speaker: 'joe', mood: 'surprised', en: "No! I'm Joe! What is it?", zh: '不！我才是 Joe！这是什么呀？' },
    { speaker: 'parrot', mood: 'happy', en: 'What is it? What is it?', zh: '这是什么？这是什么？' },
    { speaker: 'moq', mood: 'happy', en: "Ha ha! It's a parrot!", zh: '哈哈！是一只鹦鹉！' },
    { speaker: 'player', mood: 'happy', en: "It's a parrot!", zh: '是一只鹦鹉！', childReads: true },
    { speaker: 'parrot', mood: 'excited', en: "It's a parrot! It's a parrot!", zh: '是一只鹦鹉！是一只鹦鹉！' },
    { speaker: 'moq', mood: 'happy', en: 'Goodbye, parrot!', zh: '再见，鹦鹉！' },
    { speaker: 'parrot', mood: 'happy', en: 'Goodbye, parrot!', zh: '再见，鹦鹉！' },
  ],
  questions: [
    hears('tiger', "It's a tiger.", '是一只老虎。', 3),
    hears('monkey', "It's a monkey.", '是一只猴子。', 7),
    hears('parrot', "It's a parrot.", '是一只鹦鹉。', 11),
  ],
  drills: {},
}

const lesson = 'enlighten/10000'
const kept = new Shelf(join(import.meta.dirname, '../../.cache/story'))
const script = lessonScript(trialStory)
const { task_dialog } = taskSections(trialStory)

/** Who is it up there? */
const taskPicture: Svg =
  atFair(1088, 500, 0.62) +
  actor('jim', 230, 484, 380, { motion: 'think', moment: 0.5 }) +
  picture('circus-tent', 560, 350, 270) +
  picture('parrot', 566, 156, 150) +
  actor('moq', 870, 486, 390, { motion: 'speakHappy', moment: 0.4, mirrored: true })

/** All that the play needs on the device, by the path under which a lesson looks for it. */
function files(): Record<string, Recipe | undefined> {
  const said = heardIn([script, task_dialog])
  // What a child is to say can be heard as well.
  const example = trialStory.dialogue.flatMap(({ en: text, childReads }) =>
    childReads ? { speaker: 'moq', text } : [],
  )
  const cards = [...trialStory.wordIds, 'ear']
  return {
    [`courses/publish/${lesson}.jzst`]: lessonRecipe(trialStory, undefined),
    [`courses/publish/${lesson}_words.jzst`]: lessonRecipe(trialStory, 'words'),
    [`courses/publish/${lesson}_align.jzst`]: lessonRecipe(trialStory, 'align'),
    'courses/scenes/task_enlighten_10000_1.webp': drawn(1088, 500, taskPicture),
    [`courses/configs/${lesson}.json`]: json({ title_en: trialStory.title, task_dialog }),
    ...Object.fromEntries(
      [...said, ...example].flatMap(({ speaker, text }) => {
        const path = dialogueSoundPath(speaker, text)
        return [
          [path, sound(text, speaker)],
          [path.replace(/mp3$/, 'json'), timesOf(text, speaker)],
        ]
      }),
    ),
    ...Object.fromEntries(
      cards.map(name => [`courses/cards/${name}.webp`, drawn(480, 480, picture(name, 240, 240, 440))]),
    ),
  }
}

const timesOf = (text: string, speaker: string): Recipe => ({
  from: JSON.stringify(['times', text, voiceOf(speaker)]),
  make: async () => JSON.stringify(letterTimes(text, await speak(text, speaker))),
})

export async function buildTrialStory(publicFolder: string): Promise<void> {
  const put = async ([path, recipe]: [string, Recipe | undefined]) => {
    if (!recipe) throw new Error(`nothing makes ${path}`)
    const made = await readFile(join(kept.folder, await kept.file(path, recipe)))
    await putFile(join(publicFolder, 'assets/x', path), made)
  }
  await Promise.all(Object.entries(files()).map(put))
}
