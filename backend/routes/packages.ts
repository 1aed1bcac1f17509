import { optional } from 'valibot'
import { wordsOf } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { whole } from '../http/fields'
import { type Card, cardById } from '../model/catalogue'
import { lessonRecord, stageId } from '../model/courseRecords'
import { bookFileNames } from '../resources/books'
import { bookById } from '../resources/pictureBooks'
import type { Resources } from '../resources/Resources'

/** The one version so far. An app that has it still compares the hashes of a lesson's files. */
const version = 1

/** Which files a lesson or a book needs on the device. */
export const packages: Endpoints = {
  'GET /v1/lesson/resourceList': forChild(
    { lessonId: whole, localVersion: optional(whole) },
    async (child, { lessonId }, { resources, now }) => {
      const card = cardById(lessonId)
      if (!card?.course) throw new Refusal('没有这节课', 'COMM_ERR')
      const { title, openDate, stage, sumStage, stuLesson } = lessonRecord(child, card, now())
      const words = wordsOf(card.course)
      return {
        lessonId,
        title,
        openDate,
        stage,
        sumStage,
        stuLesson,
        maxResVersion: version,
        manifestUrl: `courses/publish/${card.level.band}/${card.courseNumber}.jzst`,
        voiceUrl: '',
        lessonStages: Array.from({ length: card.stages }, (_, index) => ({
          id: stageId(card, index + 1),
          lessonId,
          stage: index + 1,
          stageType: index + 1,
          cfgArrayList: [],
        })),
        cardList: words.map(({ id, en }, index) => ({
          cardId: lessonId * 100 + index,
          imageUri: `lessons/${id}.webp`,
          name: en,
          extra: 0,
        })),
        resourceList: await lessonFiles(card, resources),
      }
    },
  ),

  /** `fileHash` is where the file lies; the hash of its content is part of that address. */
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

function lessonFiles(card: Card, resources: Resources) {
  const words = wordsOf(card.course!)
  const names = [
    `lesson-${card.id}.webp`,
    ...words.map(word => `${word.id}.webp`),
    ...words.map(word => `${word.id}.mp3`),
  ]
  return Promise.all(
    names.map(async (fileName, index) => {
      const fileUrl = `lessons/${fileName}`
      const { hash, size } = await resources.factsOf(fileUrl)
      return {
        id: card.id * 100 + index,
        lessonId: card.id,
        resVersion: version,
        createdDate: Date.UTC(2026, 0, 1),
        updatedDate: Date.UTC(2026, 0, 1),
        fileSize: size,
        fileHash: hash,
        fileName,
        fileUrl,
      }
    }),
  )
}
