import { type Actor, acted, characterFigure, inThreeParts } from '../kit/character'
import type { Clip } from '../kit/figure'

const hero: Actor = 'moq'

/** `speak1_1`, `speak1_2` and `speak1_3`: how it begins, the part that repeats, how it ends. */
function spoken(name: string, motion: string): Record<string, Clip> {
  return Object.fromEntries(inThreeParts(hero, motion).map((clip, index) => [`${name}_${index + 1}`, clip]))
}

/** Moq on the level maps of the older screens: he walks, flies on his broom, and talks. */
export const mascot = characterFigure({
  path: 'assets/kiv/spine/moq/moq',
  detail: 0.5,
  skins: { moq: 'moq', moq_wicth: 'moqWitch', moq_pirate: 'moqPirate' },
  animations: {
    stand: acted(hero, 'stand'),
    run: acted(hero, 'run'),
    jump: acted(hero, 'jump'),
    stand_broom: acted(hero, 'fly'),
    run_broom: acted(hero, 'fly'),
    nod_broom: acted(hero, 'fly'),
    ...spoken('speak1', 'speak'),
    ...spoken('speak2', 'speak'),
    ...spoken('speak_happy1', 'speakHappy'),
    ...spoken('speak_broom1', 'speak'),
    ...spoken('speak_happy_broom1', 'speakHappy'),
  },
})
