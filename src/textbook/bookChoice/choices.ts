/*
 * Leads the child from a publisher through a series and a book to a unit, one page for each step.
 * Each class fetches its own choices, and the inherited load stores them or fails when there are
 * none. What a tap has chosen travels to the next page as a route argument, so the pages share no
 * state with each other.
 */
import { goToRoute, pushRouteByName } from '@/core/routes/mainRouter'
import { fetchUnitInfo, fetchUnitTitles } from '../bookApi'
import { coverOf, gradeNames, pageLabel, volumeNames } from '../bookRules'
import { unitIsChosen } from '../syncHome/studySet'
import { type Choice, RoadChoice } from './RoadChoice'
import { fetchBookList, fetchNames } from './roadApi'

/**
 * A picture for a book without a cover. Neighbours have different ones, so that a child who can't read finds its book
 * again.
 */
const anyCover = (index: number) => `img_book_${(index % 6) + 1}${(index % 2) + 1}`

export class PublisherChoice extends RoadChoice {
  /**
   * The step picks the guide's explanation for the page, so the numbers must follow the order of
   * the road, from 0.
   */
  protected readonly step = 0

  protected async fetch(): Promise<Choice[]> {
    const names = await this.need(fetchNames())
    return names.map((text, index) => ({
      text,
      cover: anyCover(index),
      open: () => void pushRouteByName('/choose_bookversion', text),
    }))
  }
}

export class SeriesChoice extends RoadChoice {
  protected readonly step = 1

  constructor(private readonly publisher: string) {
    super()
  }

  protected async fetch(): Promise<Choice[]> {
    const { publisher } = this
    const names = await this.need(fetchNames(publisher))
    // The shift by two lets this shelf begin with img_book_31, where the publishers begin with
    // img_book_11.
    return names.map((series, index) => ({
      text: series,
      cover: anyCover(index + 2),
      open: () => void pushRouteByName('/choose_books', { publisher, series }),
    }))
  }
}

export class BookChoice extends RoadChoice {
  protected readonly step = 2

  constructor(private readonly args: { publisher?: string; series?: string }) {
    super()
  }

  protected async fetch(): Promise<Choice[]> {
    // A missing name is sent as an empty text, so the request carries both fields in any case.
    const { publisher = '', series = '' } = this.args
    const books = await this.need(fetchBookList(publisher, series))
    return books.map(({ gradeVolume, fullShortname }) => ({
      text: gradeVolume,
      cover: coverOf(halfYearIn(gradeVolume)),
      open: () => void pushRouteByName('/choose_units', fullShortname),
    }))
  }
}

/**
 * Finds the grade and the half-year inside a longer text: "三年级上册" gives "三年级" and "上册", and so the
 * cover img_book_31. If either isn't found it stays empty, and coverOf then returns undefined.
 */
const halfYearIn = (text: string) => ({
  grade: gradeNames.find(name => text.includes(name)) ?? '',
  volume: volumeNames.find(name => text.includes(name)) ?? '',
})

/** The page on which the child chooses its class's unit. Both home pages of textbooks then open with that unit. */
export class ChildsUnit extends RoadChoice {
  /**
   * Set by fetch from the book's first unit; undefined where that unit or its half-year isn't
   * known.
   */
  cover?: string
  protected readonly step = 3

  constructor(private readonly fullShortname: string) {
    super()
  }

  protected async fetch(): Promise<Choice[]> {
    const { units } = await fetchUnitTitles(this.fullShortname)
    // The titles carry no grade or half-year, so the first unit is looked up to find the cover.
    // Without a unit id the lookup is skipped, and without an answer the units are still listed.
    const first = units[0]?.unitId
    const book = first ? await this.ask(fetchUnitInfo(first)) : undefined
    this.cover = book?.result && coverOf(book.result)
    return units.map(({ unitId, unitFullTitle, pageStart }) => ({
      text: unitFullTitle ?? '',
      page: pageLabel(pageStart),
      open: () => {
        unitIsChosen()
        goToRoute('/open_units', { unitId: unitId ?? undefined, unitFullTitle: unitFullTitle ?? undefined })
      },
    }))
  }
}
