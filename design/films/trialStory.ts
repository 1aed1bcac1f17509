import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { trialCourse } from '../../backend/content/trialCourse'
import { heardIn } from '../../backend/lessons/heard'
import { lessonScript } from '../../backend/lessons/script'
import { taskSections } from '../../backend/lessons/tasks'
import { lessonRecipe } from '../../backend/resources/lessons'
import { drawn, json, sound, soundTimes } from '../../backend/resources/making'
import { recipeFor } from '../../backend/resources/recipes'
import { type Recipe, Shelf } from '../../backend/resources/Shelf'
import { dialogueSoundPath, stageThingPath } from '../../src/core/resources/courseAssets'
import { actor, picture, type Svg } from '../art'
import { putFile } from '../putFile'
import { atFair } from './trialLesson'

const lesson = 'enlighten/10000'
const kept = new Shelf(join(import.meta.dirname, '../../.cache/story'))
const script = lessonScript(trialCourse)
const { task_dialog } = taskSections(trialCourse)

/** The picture of the story's task: who is up there? */
const taskPicture: Svg =
  atFair(1088, 500, 0.62) +
  actor('jim', 230, 484, 380, { motion: 'think', moment: 0.5 }) +
  picture('circus-tent', 560, 350, 270) +
  picture('parrot', 566, 156, 150) +
  actor('moq', 870, 486, 390, { motion: 'speakHappy', moment: 0.4, mirrored: true })

/** The files that the play needs on the device, by the path under which a lesson looks for them. */
function files(): Record<string, Recipe | undefined> {
  const files: Record<string, Recipe | undefined> = {
    [`courses/publish/${lesson}.jzst`]: lessonRecipe(trialCourse, undefined),
    [`courses/publish/${lesson}_words.jzst`]: lessonRecipe(trialCourse, 'words'),
    [`courses/publish/${lesson}_align.jzst`]: lessonRecipe(trialCourse, 'align'),
    'courses/scenes/task_enlighten_10000_1.webp': drawn(1088, 500, taskPicture),
    [`courses/configs/${lesson}.json`]: json({ title_en: trialCourse.title, task_dialog }),
  }
  // The sentences that a child is to say can also be heard.
  const examples = trialCourse.dialogue
    .filter(({ childReads }) => childReads)
    .map(({ en }) => ({ speaker: 'moq', text: en }))
  for (const { speaker, text } of [...heardIn([script, task_dialog]), ...examples]) {
    const path = dialogueSoundPath(speaker, text)
    files[path] = sound(text, speaker)
    files[path.replace(/mp3$/, 'json')] = soundTimes(text, speaker)
  }
  const cards = [...trialCourse.wordIds, 'ear'].map(name => `courses/cards/${name}.webp`)
  const set = [`courses/scenes/${trialCourse.scene}.webp`, ...trialCourse.things.map(stageThingPath)]
  for (const path of [...cards, ...set]) files[path] = recipeFor(path)
  return files
}

export async function buildTrialStory(publicFolder: string): Promise<void> {
  const put = async ([path, recipe]: [string, Recipe | undefined]) => {
    if (!recipe) throw new Error(`nothing makes ${path}`)
    const made = await readFile(join(kept.folder, await kept.file(path, recipe)))
    await putFile(join(publicFolder, 'assets/x', path), made)
  }
  await Promise.all(Object.entries(files()).map(put))
}
