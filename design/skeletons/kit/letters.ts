import { place, type Svg, stroke } from '../../art'

/** The letters of words in effects, drawn in strokes, 100 high around 0, 0, as pictures have no fonts. Each has its width. */
const letters: Record<string, [width: number, d: string]> = {
  C: [74, 'M28 -24 A34 40 0 1 0 28 24'],
  D: [78, 'M-28 -40 V40 H-10 Q32 40 32 0 Q32 -40 -10 -40 Z'],
  E: [66, 'M26 -40 H-24 V40 H26 M-24 0 H18'],
  F: [64, 'M26 -40 H-24 V40 M-24 0 H16'],
  G: [82, 'M30 -24 A36 40 0 1 0 32 22 V4 H8'],
  I: [30, 'M0 -40 V40'],
  L: [62, 'M-22 -40 V40 H24'],
  M: [96, 'M-36 40 V-40 L0 14 L36 -40 V40'],
  O: [86, 'M0 -40 A36 40 0 1 0 0.1 -40 Z'],
  P: [70, 'M-24 40 V-40 H4 Q28 -40 28 -16 Q28 8 4 8 H-24'],
  R: [74, 'M-26 40 V-40 H4 Q28 -40 28 -18 Q28 4 4 4 H-26 M2 4 L30 40'],
  S: [70, 'M26 -28 Q14 -42 -4 -40 Q-26 -38 -25 -19 Q-24 -2 2 0 Q28 3 27 22 Q25 41 -2 41 Q-20 41 -29 28'],
  T: [72, 'M-30 -40 H30 M0 -40 V40'],
  V: [76, 'M-30 -40 L0 40 L30 -40'],
  W: [108, 'M-44 -40 L-20 40 L0 -24 L20 40 L44 -40'],
  '!': [30, 'M0 -40 V14 M0 39 V40'],
  1: [44, 'M-14 -24 L8 -40 V40'],
  2: [70, 'M-25 -20 Q-24 -41 1 -41 Q26 -41 26 -19 Q26 -4 4 15 L-25 40 H28'],
  3: [68, 'M-22 -34 Q-8 -43 6 -40 Q25 -36 23 -18 Q21 -2 -4 -2 Q28 -1 27 20 Q25 41 0 41 Q-18 41 -27 28'],
  4: [76, 'M12 40 V-40 L-30 16 H32'],
  5: [68, 'M22 -40 H-18 L-22 -4 Q-8 -12 6 -10 Q28 -6 27 16 Q25 41 -2 41 Q-18 41 -27 29'],
}

/** A word around x, y, `height` high, with a rim that keeps it readable on anything. */
export function lettering(word: string, x: number, y: number, height: number, colour: string, rim: string): Svg {
  const widths = [...word].map(letter => (letters[letter]?.[0] ?? 40) + 22)
  let left = -widths.reduce((sum, width) => sum + width, 0) / 2
  const placed = [...word].map((letter, index) => {
    const middle = left + widths[index]! / 2
    left += widths[index]!
    return [middle, letters[letter]?.[1] ?? ''] as const
  })
  const layer = (color: string, width: number, sink = 0) =>
    placed.map(([middle, d]) => place(middle, sink, stroke(d, color, width))).join('')
  return place(x, y, layer(rim, 46, 8) + layer(rim, 46) + layer(colour, 21), { scale: height / 100 })
}
