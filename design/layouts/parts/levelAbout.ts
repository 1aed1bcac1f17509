import { type PictureName, picture } from '../../art'
import { drawn, row, type Size, stiff, stretching, text } from '../../kit'

/** A fact about a level, with a picture for those who can't read. */
export function fact(
  name: 'phonetics' | 'grammar' | 'topics',
  thing: PictureName,
  words: string,
  { width, size }: Fact,
) {
  return stretching(
    row({ width, height: size === 76 ? 90 : 84, gap: 20 }, [
      stiff(
        drawn(
          `img_fact_${thing.replaceAll('-', '_')}_${size}`,
          { x: 0, y: 0, width: size, height: size },
          picture(thing, size / 2, size / 2, size),
        ),
      ),
      stretching(
        text(words, { name, width: width - size - 20, lines: 2, style: size === 76 ? '小号文字' : '超小号文字_细' }),
      ),
    ]),
  )
}

interface Fact {
  width: number
  size: 60 | 76
}

/** The look of the fields for words and patterns: sunk into the paper. */
export const surface = { fill: '#FBEFD4', radius: 32 } as const

/** A field with how many words or patterns a child knows after a level. */
export function count<const Name extends string>(label: string, name: Name, { width, height }: Size) {
  return stretching(
    row({ width, height, padding: [0, 28], along: 'apart', fill: '#F3E3C2', radius: 32 }, [
      text(label, { style: height < 100 ? '超小号文字_细' : '小号文字', color: 'textSoft', hug: true }),
      text(name, { name, width: 200, hug: true, style: '中标题_粗' }),
    ]),
  )
}
