import { optional } from 'valibot'
import { wordsOf } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { whole } from '../http/fields'
import { adventureById } from '../lessons/adventures/Adventure'
import { pagesOf } from '../lessons/adventures/pages'
import { comesWithApp, followerOf, ownFiles, prepareAdventure, wordFiles } from '../lessons/adventures/prepare'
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
    async (child, { lessonId }, services) => {
      const card = cardById(lessonId)
      if (!card?.course) throw new Refusal('没有这节课', 'COMM_ERR')
      const { title, openDate, stage, sumStage, stuLesson } = lessonRecord(child, card, services.now())
      const words = wordsOf(card.course)
      const adventure = adventureById(lessonId)
      const files = await filesOfLesson(card, services.resources)
      // While this one is played.
      if (adventure) prepareAdventure(followerOf(adventure), services)
      return {
        lessonId,
        title,
        openDate,
        stage,
        sumStage,
        stuLesson,
        maxResVersion: version,
        /** The play between the other parts. */
        manifestUrl: `courses/publish/${card.level.band}/${card.courseNumber}.jzst`,
        voiceUrl: '',
        lessonStages: Array.from({ length: card.stages }, (_, index) => ({
          id: stageId(card, index + 1),
          lessonId,
          stage: index + 1,
          stageType: index + 1,
          cfgArrayList: adventure ? pagesOf(adventure, index + 1) : [],
        })),
        cardList: words.map(({ id, en }, index) => ({
          cardId: lessonId * 100 + index,
          imageUri: `lessons/${id}.webp`,
          name: en,
          extra: adventure?.others.some(word => word.id === id) ? 1 : 0,
        })),
        resourceList: files,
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

function filesOfLesson(card: Card, resources: Resources) {
  const adventure = adventureById(card.id)
  if (adventure && comesWithApp(adventure)) return []
  const addresses = [
    `lessons/lesson-${card.id}.webp`,
    ...wordFiles(card.course!),
    ...(adventure ? ownFiles(adventure) : []),
  ]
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
