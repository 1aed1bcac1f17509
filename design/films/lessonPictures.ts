import { cropped, disc, lessonScenes, place, type Svg, tallness } from '../art'
import { type Film, playedBy } from './film'

/** What lessons beside Jim's telephone show: pictures in a standing frame, to choose from, and such that move. */

export const frame = { width: 1140, height: 806 }
export const choiceFrame = { width: 640, height: 640 }
export const movingFrame = { width: 1000, height: 750 }

/** A place with its ground at the foot of a picture. */
export function atPlace(scene: keyof typeof lessonScenes, width: number, height: number, scale: number): Svg {
  return place(width / 2 - 1104 * scale, height - 1190 * scale, lessonScenes[scene](2208), { scale })
}

/** An animated picture, in whose middle a drawing hops from side to side. */
export function hopping(behind: Svg, drawing: (turn: number) => Svg) {
  return (moment: number): Svg => {
    const wave = Math.sin(2 * Math.PI * moment)
    return (
      cropped({ x: 0, y: 0, ...movingFrame }, 0, behind) + place(75 * wave, -90 * Math.abs(wave), drawing(7 * wave))
    )
  }
}

/** A thing to look for in a picture, in a light of its own, `size` wide and high. */
export function glowing(drawing: Svg, size: number): Svg {
  const middle = size / 2
  return disc(middle, middle, middle - 2, '#FFD27A', 0.3) + disc(middle, middle, size * 0.39, '#FFDF9A', 0.6) + drawing
}

const wide = 960
const high = 680
const strip = 46

/** The holes of a film strip over a film, so that nobody takes it for a picture. */
const filmStrip: Svg = [0, high - strip]
  .map(
    y =>
      `<rect x="0" y="${y}" width="${wide}" height="${strip}" fill="#3E2217"/>` +
      Array.from(
        { length: 20 },
        (_, hole) => `<rect x="${hole * 48 + 10}" y="${y + 12}" width="28" height="22" rx="7" fill="#FBF6ED"/>`,
      ).join(''),
  )
  .join('')

/** A film in which two friends speak of something between them: one begins, the other one answers. */
export function talkFilm(
  scene: keyof typeof lessonScenes,
  thing: Svg,
  [one, other]: readonly [string, string],
  [begins, answers]: readonly [string, string],
): Film {
  return {
    width: wide,
    height: high,
    before: filmStrip,
    behind: atPlace(scene, wide, high, 0.62) + thing,
    cast: [
      { who: one, x: 165, feet: 612, height: 390 * tallness(playedBy(one)) },
      { who: other, x: 795, feet: 612, height: 390 * tallness(playedBy(other)), mirrored: true },
    ],
    clips: [
      {
        name: 'talk',
        lines: [
          { who: one, say: begins, motion: 'point' },
          { who: other, say: answers, motion: 'speakHappy' },
        ],
      },
    ],
  }
}
