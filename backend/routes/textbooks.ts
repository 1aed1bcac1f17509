/*
 * Lets a child find a school textbook, choose a unit and be rewarded for its modules. The books
 * are fixed content, and the model's functions shape them into answers; what belongs to the child
 * is the chosen unit and what its settled steps bring. A step is settled by working out its stars
 * here and handing them on to `settleStep`, which lessons can share because it takes a step and
 * not a textbook.
 */
import { optional, picklist } from 'valibot'
import { textbooks as books } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { text, whole } from '../http/fields'
import { settleStep } from '../model/settlement'
import { rightPart, starsOfLesson } from '../model/stars'
import {
  bookRecord,
  contentOf,
  moduleNames,
  modulesOf,
  pathOf,
  unitById,
  unitInfo,
  unitRecord,
} from '../model/textbooks'
import { knownUnit, stepOf } from './known'
import { counters } from './lessons'

const ofUnit = { unitId: whole }
/**
 * The three lists of a unit differ in the kind of content alone, and its type is borrowed from
 * `contentOf` so that the two can't drift apart.
 */
const contentOfUnit = (content: Parameters<typeof contentOf>[1]) =>
  forChild(ofUnit, (_child, { unitId }) => contentOf(knownUnit(unitId).unit, content))

/** Endpoints for the textbooks that children have at school, and for what is learnt of them. */
export const textbooks: Endpoints = {
  'GET /v1/book/getAllBooks': forChild({}, () => books.map(bookRecord)),

  /** The publishers, the series of one publisher, or the books of one series. */
  'GET /v1/book/list': forChild({ publisher: optional(text), series: optional(text) }, (_child, parameters) => {
    // Without a publisher every book matches, and the answer is the publishers even if a series
    // was sent.
    const matches = books.filter(({ publisher }) => !parameters.publisher || publisher === parameters.publisher)
    if (!parameters.publisher) return [...new Set(matches.map(({ publisher }) => publisher))]
    // The set drops repeats and keeps the order of the books: series A, A, B become A, B.
    if (!parameters.series) return [...new Set(matches.map(({ series }) => series))]
    return matches.filter(({ series }) => series === parameters.series).map(bookRecord)
  }),

  'GET|POST /v1/book/unitList': forChild(
    { fullShortname: text, scriptField: optional(picklist(['WORD', 'ASSESS', 'DIALOG'])) },
    (_child, { fullShortname, scriptField }) => {
      const book = books.find(({ id }) => id === fullShortname)
      if (!book) throw new Refusal('没有这本教材', 'COMM_ERR')
      // Without a `scriptField`, `scripts` is undefined and no content is gathered.
      return book.units.map(unit => ({
        ...unitRecord(unit),
        scripts: scriptField && contentOf(unit, scriptField),
      }))
    },
  ),

  'GET /v1/book/getFullShortnames': forChild({}, () => books.map(({ id }) => id)),

  'GET /v1/book/getUnits': forChild({ fullShortName: text }, (_child, { fullShortName }) =>
    books
      .find(({ id }) => id === fullShortName)
      ?.units.map(unit => ({
        unit: `Unit ${unit.number}`,
        bookUnitId: unit.bookUnitId,
        assessLists: contentOf(unit, 'ASSESS'),
        dialogues: contentOf(unit, 'DIALOG'),
      })),
  ),

  'GET /v1/book/wordList': contentOfUnit('WORD'),
  'GET /v1/book/moduleList': contentOfUnit('ASSESS'),
  'GET /v1/book/dialogueList': contentOfUnit('DIALOG'),

  'GET /v1/book/getUnitModules': forChild(ofUnit, (_child, { unitId }) => modulesOf(knownUnit(unitId))),

  /** The unit that is asked for, or the one that the child is at; nothing before it has chosen one. */
  'GET /v1/stuBookInfo/unitBaseInfo': forChild({ bookUnitId: optional(whole) }, (child, { bookUnitId }) => {
    // An id in the request goes before the child's own unit and doesn't replace it; that is left
    // to `updateUint`.
    const found = unitById(bookUnitId ?? child.bookUnit ?? 0)
    return found && unitInfo(found)
  }),

  'GET /v1/stuBookInfo/getUnitModuleList': forChild({ bookUnitId: whole }, (child, { bookUnitId }) =>
    pathOf(child, knownUnit(bookUnitId)),
  ),

  'POST /v1/stuBookInfo/updateUint': forChild(ofUnit, (child, { unitId }) => {
    // What is kept is the id of the unit that was found, so that `unitBaseInfo` can look it up
    // later without being given one.
    child.bookUnit = knownUnit(unitId).unit.bookUnitId
    return true
  }),

  'POST /v1/stuBookInfo/settle': forChild(
    { jctbUnitId: whole, module: picklist(moduleNames), moduleIndex: optional(whole), ...counters },
    (child, { jctbUnitId, module, moduleIndex, ...answers }, { now }) => {
      // Listening has nothing to get wrong, so that its end brings all stars.
      const star = module === 'COURSE_LISTEN' ? 3 : starsOfLesson(rightPart(answers))
      // `answers` holds the counters that are left once the other fields are taken out; 7 right
      // and 3 wrong make 2 stars. A missing `moduleIndex` means that the child chose the module by
      // itself, which brings experience but no stars on the unit's way.
      return settleStep(child, stepOf(jctbUnitId, module, moduleIndex), star, now())
    },
  ),
}
