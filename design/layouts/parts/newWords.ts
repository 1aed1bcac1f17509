import { picture } from '../../art'
import { art, column, row, stiff } from '../../kit'
import { courseCounts } from './courseCounts'

const width = 372

/** The pictures of a course's first three words, and how much the child knows after it. */
export const newWords = <const Name extends string>(name: Name, things: readonly [string, string, string]) =>
  stiff(
    column({ width, height: 196, gap: 8, along: 'middle' }, [
      row({ width, height: 112, gap: 18, along: 'middle' }, [
        word(`img_${name}1`, things[0]),
        word(`img_${name}2`, things[1]),
        word(`img_${name}3`, things[2]),
      ]),
      courseCounts({ width, along: 'middle' }),
    ]),
  )

function word<const Name extends `img_${string}`>(name: Name, thing: string) {
  return art(name, { x: 0, y: 0, width: 112, height: 112 }, picture(thing, 56, 56, 106), { radius: 24 })
}
