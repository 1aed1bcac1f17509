/*
 * Answers the app's read requests about word albums and packs, filled in with what the asking
 * child knows. Each handler finds an album or pack by id, joins its words with the child's record
 * through wordsFor, and shapes the result for the client. Only wordHome writes: it stores the
 * chosen pack on the child and reads it back in the same request.
 */
import type { Request } from 'express'
import { optional } from 'valibot'
import { type Album, albums } from '../content'
import { type Endpoints, forChild } from '../http/endpoint'
import { whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import { paged, pageOf } from '../http/paging'
import { dayOf, startOf } from '../model/days'
import { isLearnt, isOpen, type Known, packById, packRecord, wordsFor } from '../words/packs'
import { dueWords } from '../words/rounds'

/**
 * The base address of the covers follows the host of the request, so each handler has to pass its
 * request along.
 */
export const coversOn = (request: Request) => `${hostOf(request)}/resources/words/`

/** Endpoints for word albums and their packs, with what the child knows of them. */
export const wordPacks: Endpoints = {
  /** The albums. The first one is the child's next step, and finished ones come last. */
  'GET /v1/userWordAlbum/albumList': forChild({}, (child, _fields, _services, request) => {
    // An album is done when each word of each pack is learnt; one without packs counts as done
    // too, as `every` holds for an empty list.
    const isDone = ({ packs }: Album) => packs.every(pack => wordsFor(child, pack).every(isLearnt))
    const done = albums.filter(isDone)
    // Both parts keep the order of `albums`: with 1, 2, 3 and only 1 done, the child gets 2, 3, 1.
    // The Set below counts a word that is in two packs once.
    return [...albums.filter(album => !done.includes(album)), ...done].map(
      ({ id, title, description, abilities, packs }) => ({
        albumId: id,
        title,
        contentDesc: description,
        coverImageUrl: `${coversOn(request)}album-${id}.webp`,
        wordCount: new Set(packs.flatMap(({ wordIds }) => wordIds)).size,
        wordPackCount: packs.length,
        abilityDesc: abilities.join('\r\n'),
      }),
    )
  }),

  'GET /v1/userWordPack/packList': forChild({ albumId: whole }, (child, { albumId }, _services, request) => {
    // An unknown id gives undefined here, not a Refusal.
    const album = albums.find(({ id }) => id === albumId)
    return album?.packs.map(pack => packRecord(child, { album, pack }, coversOn(request)))
  }),

  /** The pack for the words home: the one that is asked for, which becomes the child's own, or else its last one. */
  'GET /v1/userWordPack/wordHome': forChild(
    { packTemplateId: optional(whole) },
    (child, { packTemplateId }, { now }, request) => {
      const pack = packById(packTemplateId, child)
      if (pack && isOpen(child, pack)) child.wordPack = packTemplateId
      // Read after the assignment above, so an open pack shows at once, while one that isn't open
      // leaves the earlier choice in place. Without any pack, the reply still has the count of due
      // words.
      const own = packById(child.wordPack, child)
      return {
        ...(own && packRecord(child, own, coversOn(request))),
        difficultyLevels: own?.pack.difficultyLevels,
        reviewableCount: dueWords(child, dayOf(now())).length,
      }
    },
  ),

  'GET /v1/userWordPack/wordList': forChild(
    { packTemplateId: whole, ...paged(20) },
    (child, { packTemplateId, ...paging }) => {
      const words = wordsFor(child, packById(packTemplateId, child)?.pack ?? { wordIds: [] })
      return pageOf(
        words.map(({ word, known }) => ({ word: word.en, checkStatus: known.status })),
        paging,
      )
    },
  ),

  /** How often each word of a pack was right, and when it is due again: the next ones first. */
  'GET /v1/srs/getSrsRecordList': forChild(
    { packId: whole, page: optional(whole, 1), size: optional(whole, 10) },
    (child, { packId, page, size }) => {
      // Words without a memory have no due day and are left out, from the totals as well.
      const answered = wordsFor(child, packById(packId, child)?.pack ?? { wordIds: [] })
        .filter(({ known }) => known.memory)
        .sort((one, other) => dueOn(one) - dueOn(other))
      const right = answered.reduce((sum, { known }) => sum + known.right, 0)
      // Accuracy weighs answers, not words: 3 right of 4 and 1 of 1 make 4 of 5, so 80. Without
      // answers it is 0, as 0 / 0 would be NaN.
      const all = answered.reduce((sum, { known }) => sum + known.right + known.wrong, 0)
      // The totals cover the whole pack; only the list is cut. Pages count from 1, so page 2 of
      // size 10 has entries 10 to 19.
      return {
        countInfo: { totalWordNum: answered.length, accuracyRate: all ? Math.round((100 * right) / all) : 0 },
        worlist: answered.slice((page - 1) * size, page * size).map(entry => ({
          word: entry.word.en,
          totalStudyCount: entry.known.right + entry.known.wrong,
          totalCorrectCount: entry.known.right,
          totalErrorCount: entry.known.wrong,
          dueDate: startOf(dueOn(entry)) / 1000,
        })),
        totalPage: Math.ceil(answered.length / size),
      }
    },
  ),
}

const dueOn = ({ known }: Known): number => known.memory?.due ?? 0
