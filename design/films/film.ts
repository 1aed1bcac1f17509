import { type Actor, actor, type Clothes, dressed, type Svg, storyCast } from '../art'

/** What a film shows and says. Its clips lie one after the other, and each can be played alone. */
export interface Film {
  width: number
  height: number
  /** Stands still behind the actors. */
  behind: Svg
  /** Over them, such as the holes of a film strip. */
  before?: Svg
  cast: readonly FilmActor[]
  clips: readonly FilmClip[]
  /** One of the app's pieces, and which of its tunes: all lines are sung to it. */
  music?: { piece: string; part: number }
}

export interface FilmActor {
  /** By the name that the stories give them: it has a voice, too. */
  who: string
  x: number
  feet: number
  height: number
  mirrored?: boolean
  clothes?: Clothes
}

export interface FilmClip {
  name: string
  /** Nobody speaks in a clip without lines: they wait for the child, who may have the microphone. */
  lines: readonly FilmLine[]
  /** In place of what stands behind all others. */
  behind?: Svg
}

export interface FilmLine {
  who: string
  say: string
  /** What they do meanwhile. */
  motion?: string
}

export const framesPerSecond = 25

/** Bits a second, the first for each pixel: flat pictures need little. */
export const quality = { pixel: 0.33, sound: 48_000 }

export const playedBy = (who: string): Actor => storyCast[who] ?? 'moq'

export interface Acted {
  motion: string
  moment: number
  mouth: string | undefined
}

export function drawCast(cast: readonly FilmActor[], acted: readonly Acted[]): Svg {
  return cast
    .map(({ who, x, feet, height, mirrored = false, clothes = {} }, index) =>
      dressed(actor(playedBy(who), x, feet, height, { ...acted[index], mirrored }), clothes),
    )
    .join('')
}
