import {
  canvasHeight,
  courseCover,
  friends,
  lessonScenes,
  portrait,
  sceneWidth,
  stageThing,
  stageThingSize,
  themes,
} from '../../design/art'
import { type Album, albums, words } from '../content'
import { adventureRecipe } from '../lessons/adventures/files'
import { taskSections } from '../lessons/tasks'
import { wordStudy } from '../lessons/textbooks'
import { type Card, cards, courseConfig } from '../model/catalogue'
import { girlsFaces } from '../model/proposals'
import { packById } from '../words/packs'
import { bookRecipe } from './books'
import { placeOf, sceneOf } from './courseScenes'
import { filmRecipe } from './films'
import { lessonRecipe, scriptSource } from './lessons'
import { drawn, json, sound, soundTimes } from './making'
import { posterRecipe, slogan } from './posters'
import { roleRecipe } from './roles'
import type { Recipe } from './Shelf'
import { showRecipe } from './shows'
import { lineOf, stemOf } from './spokenLines'
import { goodsCover, storeCover } from './storeCovers'
import { trackRecipe } from './tracks'
import { webPicture } from './webPictures'
import { wordDrawing } from './wordDrawings'

type Maker = (...found: string[]) => Recipe | undefined

/** The paths of a resource host, and what makes the file at each. */
const makers: [RegExp, Maker][] = [
  [/^courses\/publish\/(\w+)\/([\d.]+)(?:_(words|align|lt))?\.jzst$/, lesson],
  [/^courses\/scripts\/(\w+)\/([\d.]+)(?:_(lt))?\.json$/, unpublished],
  [/^courses\/scenes\/taskcard_(\w+)_([\d.]+)_1\.webp$/, cover],
  [/^courses\/scenes\/task_(\w+)_([\d.]+)_1\.webp$/, taskPicture],
  [/^courses\/scenes\/(\w+)\.webp$/, scene],
  [/^courses\/things\/([\w-]+)\.webp$/, thing],
  [/^courses\/roles\/([a-z-]+)\/\1\.(png|atlas|json)$/, roleRecipe],
  [/^courses\/faces\/(\w+)\.webp$/, face],
  [/^courses\/cards\/(.+)\.webp$/, name => wordCard(name.replaceAll('_', '-'))],
  [/^courses\/sounds\/flashcards\/(.+)\.mp3$/, word => sound(lineOf(stemOf(word)) && word.replaceAll('_', ' '))],
  [/^courses\/sounds\/dialogues\/([a-z-]+)_(.+)\.(mp3|json)$/, dialogueLine],
  [/^courses\/configs\/(\w+)\/([\d.]+)\.json$/, config],
  [/^courses\/words\/([\w-]+)\.json$/, wordLesson],
  [/^courses\/unique_words\.json$/, () => json(words.map(({ id, en, zh }) => ({ word_id: id, word: en, zh })))],
  [/^adventures\/(\d+)\/([\w-]+\.\w+)$/, (id, name) => adventureRecipe(Number(id), name)],
  [/^lessons\/goods-([\w-]+)\.webp$/, goodsCover],
  [/^lessons\/(.+)\.webp$/, wordCard],
  [/^lessons\/(.+)\.mp3$/, id => sound(words.find(word => word.id === id)?.en)],
  [/^books\/(.+)$/, bookRecipe],
  [/^tracks\/([\w-]+)\.(webp|mp3|srt)$/, trackRecipe],
  [/^words\/album-(\d+)\.webp$/, id => albumCover(albums.find(album => album.id === Number(id)))],
  [/^words\/pack-(\d+)\.webp$/, id => packCover(Number(id))],
  [/^themes\/(\w+)\.webp$/, theme],
  [/^posters\/([\w-]+)\.svg$/, posterRecipe],
  [/^qyv_share_wenan_1\.png$/, slogan],
  [/^web\/(\w+)\.webp$/, webPicture],
  [/^shows\/(\w+)\.(mp4|webp)$/, showRecipe],
  [/^films\/([\w-]+)\.(mp4|webp|json)$/, filmRecipe],
  [/^store\/([\w-]+)\.webp$/, storeCover],
]

export function recipeFor(path: string): Recipe | undefined {
  for (const [address, maker] of makers) {
    const found = address.exec(path)
    if (found) return maker(...found.slice(1))
  }
  // A lesson's file that isn't on the device is streamed by its name alone.
  return path.includes('/') ? undefined : recipeFor(`lessons/${path}`)
}

/** A face that children may choose as their own picture. */
function face(name: string): Recipe | undefined {
  const who = girlsFaces.find(each => each === name)
  return who && drawn(300, 300, portrait(who, 300))
}

function wordCard(id: string): Recipe | undefined {
  const card = wordDrawing(id)
  return card ? drawn(480, 480, card) : undefined
}

function dialogueLine(speaker: string, stem: string, kind: string): Recipe | undefined {
  const text = lineOf(stem)
  if (kind === 'mp3') return sound(text, speaker)
  return text ? soundTimes(text, speaker) : undefined
}

/**
 * What the app shows of a course before it is played. The "kiv" files are named by unit and number with three lessons
 * to a unit, from which the lesson's id follows.
 */
function config(band: string, courseNumber: string): Recipe | undefined {
  const [unit = 0, number = 0] = courseNumber.split('.').map(Number)
  const id = (unit - 1) * 3 + number
  const card = band === 'kiv' ? cards.find(card => card.id === id) : cardNamed(band, courseNumber)
  return card?.course && json({ ...courseConfig(card), ...taskSections(card.course) })
}

const cardNamed = (band: string, courseNumber: string) =>
  cards.find(card => card.level.band === band && card.courseNumber === courseNumber)

function lesson(band: string, courseNumber: string, part?: string): Recipe | undefined {
  const course = cardNamed(band, courseNumber)?.course
  return course && lessonRecipe(course, part)
}

/** A lesson's script for developers, who play it while it is being written. */
function unpublished(band: string, courseNumber: string, part?: string): Recipe | undefined {
  const course = cardNamed(band, courseNumber)?.course
  return course && json(scriptSource(course, part))
}

/** A lesson with a single word, as it is learnt in a textbook unit. */
function wordLesson(name: string): Recipe | undefined {
  const word = words.find(({ id }) => id.replaceAll(' ', '_') === name)
  return word && json({ scripts: wordStudy([word]) })
}

function scene(name: string): Recipe | undefined {
  const draw = Object.entries(lessonScenes).find(([other]) => other === name)?.[1]
  return draw && drawn(sceneWidth, canvasHeight, draw(sceneWidth), 2048 / sceneWidth)
}

function thing(name: string): Recipe | undefined {
  const drawing = stageThing(name)
  return drawing ? drawn(stageThingSize.width, stageThingSize.height, drawing, 0.8) : undefined
}

function cover(band: string, courseNumber: string): Recipe | undefined {
  return coverOf(cardNamed(band, courseNumber))
}

/** The picture with which the play of an adventure begins. */
function taskPicture(band: string, courseNumber: string): Recipe | undefined {
  const course = cardNamed(band, courseNumber)?.course
  return course && drawn(1088, 500, courseCover(sceneOf(course), 1088, 500))
}

function coverOf(card: Card | undefined): Recipe | undefined {
  if (!card?.course) return undefined
  const { course } = card
  return drawn(432, 324, courseCover(sceneOf(course), 432, 324), 1.5)
}

/** An album's cover, which fits the left page of the open album. */
function albumCover(album: Album | undefined): Recipe | undefined {
  return album && drawn(590, 690, wordsCover(album, album.id, 590, 690))
}

function packCover(id: number): Recipe | undefined {
  const pack = packById(id)?.pack
  return pack && drawn(450, 364, wordsCover(pack, id, 450, 364))
}

/** The cover of an album or pack. `turn` chooses the friend, so that neighbours look different. */
function wordsCover(
  { scene, picture }: { scene: string; picture: string },
  turn: number,
  width: number,
  height: number,
) {
  const company = Object.values(friends)
  const friend = company[turn % company.length] ?? 'moq'
  return courseCover({ place: placeOf({ scene }), people: [friend], things: [picture], turn }, width, height)
}

function theme(name: string): Recipe | undefined {
  const found = Object.entries(themes).find(([other]) => other === name)
  return found && drawn(2208, 1242, found[1].draw(2208), 0.5)
}
