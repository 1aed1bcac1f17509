import { storyCast } from '../../art'
import { type Actor, acted, characterFigure, inThreeParts } from '../kit/character'
import type { Clip, Figure } from '../kit/figure'

/** Who plays whom in the lessons. */
const cast: Record<string, Actor> = {
  ...storyCast,
  davodi: 'teacher',
  player: 'girl',
}

const actions = ['stand', 'jump', 'nod', 'think', 'run', 'cheer', 'sad', 'point', 'listen', 'dance', 'drum']

/** Actions lie in a folder for each skin; all roles have the one that every other skin falls back on. */
function repertoire(actor: Actor): Record<string, Clip> {
  return {
    ...Object.fromEntries(actions.map(action => [`normal/${action}`, acted(actor, action)])),
    ...inThreeParts('normal/speak1', actor, 'speak'),
    ...inThreeParts('normal/speak_happy1', actor, 'speakHappy'),
  }
}

export const roles: Figure[] = Object.entries(cast).map(([name, actor]) =>
  characterFigure({
    path: `assets/x/courses/roles/${name}/${name}`,
    detail: 0.55,
    skins: { [name]: actor },
    animations: repertoire(actor),
  }),
)
