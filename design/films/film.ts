import type { Voice } from '../../backend/resources/speech'
import { type Actor, actor, storyCast } from '../art/actors'
import type { Svg } from '../art/svg'
import { type Clothes, dressed } from '../art/wardrobe'

/** A film: what it shows, and what is said in it. Its clips follow each other, and each can be played alone. */
export interface Film {
  width: number
  height: number
  /** The picture behind the actors, which doesn't move. */
  behind: Svg
  /** The picture over the actors, such as the holes of a film strip. */
  before?: Svg
  cast: readonly FilmActor[]
  clips: readonly FilmClip[]
  /** The piece of music, and which of its tunes: all lines are sung to it. */
  music?: { piece: string; part: number }
}

interface FilmActor {
  /** The name that the stories give the actor, by which it has its voice, too. */
  who: string
  x: number
  feet: number
  height: number
  mirrored?: boolean
  clothes?: Clothes
}

export interface FilmClip {
  name: string
  /** The lines of the clip. In one without lines nobody speaks: they wait for the child, who may have the microphone. */
  lines: readonly FilmLine[]
  /** The clip's own picture behind the actors, in place of the film's. */
  behind?: Svg
}

export interface FilmLine {
  who: string
  say: string
  /** What the speaker does meanwhile. */
  motion?: string
}

/** A film in which everybody has a voice. These are found by the whole curriculum, which a film's thread needn't read. */
export interface VoicedFilm extends Film {
  clips: readonly VoicedClip[]
}

export interface VoicedClip extends FilmClip {
  lines: readonly VoicedLine[]
}

export interface VoicedLine extends FilmLine {
  voice: Voice
}

export const framesPerSecond = 25

/** The bit rates: for the picture by pixel, as flat drawings need little, and for the sound. */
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
