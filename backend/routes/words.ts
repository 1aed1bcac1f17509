import { optional } from 'valibot'
import { textbooks } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { text, whole } from '../http/fields'

/** Word packs, word games and textbooks: as yet a child who has chosen nothing. */
export const words: Endpoints = {
  'GET /v1/userWordPack/wordHome': forChild({ packTemplateId: optional(whole) }, () => ({ reviewableCount: 0 })),

  'GET|POST /v1/srsProfile/getSettings': forChild({}, (_child, _fields, _services, request) => ({
    isRandomMode: false,
    beatWordsMusicIds: [],
    beatWordsMusics: [],
    rhythmPartner: { id: 1, nameEn: 'fox', sex: 'boy' },
    themeBackground: {
      id: 1,
      nameEn: 'Magic_Library',
      coverImageUrl: `${request.protocol}://${request.get('host')}/resources/themes/Magic_Library.webp`,
    },
  })),

  'GET /v1/stuBookInfo/unitBaseInfo': forChild({ bookUnitId: optional(whole) }, () => undefined),

  'GET|POST /v1/book/unitList': forChild({ fullShortname: text }, (_child, { fullShortname }) => {
    const index = textbooks.findIndex(book => book.id === fullShortname)
    const book = textbooks[index]
    if (!book) throw new Refusal('没有这本教材', 'COMM_ERR')
    return book.units.map(unit => {
      const id = (index + 1) * 100 + unit.number
      return {
        unitId: id,
        bookUnitId: id,
        unitFullTitle: `Unit ${unit.number} ${unit.title}`,
        pageStart: unit.pageStart,
      }
    })
  }),
}
