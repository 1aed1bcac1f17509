import { optional } from 'valibot'
import { wordsOf } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { whole } from '../http/fields'
import { adventureById } from '../lessons/adventures/Adventure'
import { pagesOf } from '../lessons/adventures/pages'
import { addressesOf, comesWithApp, followerOf, prepareAdventure } from '../lessons/adventures/prepare'
import { type Card, cardById } from '../model/catalogue'
import { lessonRecord, stageId } from '../model/courseRecords'
import { bookFileNames } from '../resources/books'
import { bookById } from '../resources/pictureBooks'
import type { Resources } from '../resources/Resources'

/**
 * The version of all files, of which there has been only one. An app that has it still compares the hashes of a
 * lesson's files.
 */
const version = 1

/** Endpoints for the files that a lesson or a book needs on the device. */
export const packages: Endpoints = {
  'GET /v1/lesson/resourceList': forChild(
    { lessonId: whole, localVersion: optional(whole) },
    async (child, { lessonId }, services) => {
      const card = cardById(lessonId)
      if (!card?.course) throw new Refusal('没有这节课', 'COMM_ERR')
      const { title, openDate, stage, sumStage, stuLesson } = lessonRecord(child, card, services.now())
      const adventure = adventureById(lessonId)
      const files = await filesOfLesson(card, services.resources)
      // The next adventure's films are made while this one is played.
      if (adventure) prepareAdventure(followerOf(adventure), services)
      return {
        lessonId,
        title,
        openDate,
        stage,
        sumStage,
        stuLesson,
        maxResVersion: version,
        /** The script of the play between the other parts. */
        manifestUrl: `courses/publish/${card.level.band}/${card.courseNumber}.jzst`,
        voiceUrl: '',
        lessonStages: Array.from({ length: card.stages }, (_, index) => ({
          id: stageId(card, index + 1),
          lessonId,
          stage: index + 1,
          stageType: index + 1,
          cfgArrayList: adventure ? pagesOf(adventure, index + 1) : [],
        })),
        cardList: cardsOfLesson(card),
        resourceList: files,
      }
    },
  ),

  /** The files of a picture book. `fileHash` is a file's path, which has the hash of its content in it. */
  'GET|POST /v1/pictureBook/newResUpdateList': forChild(
    { bookId: whole, localVersion: optional(whole, 0) },
    async (_child, { bookId, localVersion }, { resources }) => {
      const book = bookById(bookId)
      if (!book) throw new Refusal('没有这本书', 'COMM_ERR')
      if (localVersion >= version) return []
      return Promise.all(
        bookFileNames(book).map(async (fileName, index) => {
          const { hash } = await resources.factsOf(`books/${book.folder}/${fileName}`)
          return {
            id: bookId * 1000 + index,
            resVersion: version,
            fileName,
            fileHash: `books/${book.folder}/${hash}/${fileName}`,
          }
        }),
      )
    },
  ),
}

/** The cards of a lesson's words. A word that an adventure only shows on a card is an extra word. */
export function cardsOfLesson({ id: lessonId, course }: Card) {
  const extra = adventureById(lessonId)?.others ?? []
  return wordsOf(course!).map((word, index) => ({
    cardId: lessonId * 100 + index,
    imageUri: `lessons/${word.id}.webp`,
    name: word.en,
    extra: extra.includes(word) ? 1 : 0,
  }))
}

function filesOfLesson(card: Card, resources: Resources) {
  const adventure = adventureById(card.id)
  if (adventure && comesWithApp(adventure)) return []
  const addresses = adventure
    ? [...addressesOf(adventure)]
    : card.course!.wordIds.flatMap(id => [`lessons/${id}.webp`, `lessons/${id}.mp3`])
  return Promise.all(
    addresses.map(async (fileUrl, index) => {
      const { hash, size } = await resources.factsOf(fileUrl)
      return {
        id: card.id * 100 + index,
        lessonId: card.id,
        resVersion: version,
        createdDate: Date.UTC(2026, 0, 1),
        updatedDate: Date.UTC(2026, 0, 1),
        fileSize: size,
        fileHash: hash,
        fileName: fileUrl.slice(fileUrl.lastIndexOf('/') + 1),
        fileUrl,
      }
    }),
  )
}
