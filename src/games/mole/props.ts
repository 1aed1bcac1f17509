import { array, fallback, type InferOutput, number, object, optional, parse, string } from 'valibot'
import { readAssetJson } from '@/core/resources/ResourceCache'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'

const prop = object({
  /** The effect of the prop on a mole: a state, or a way to move. */
  type: string(),
  name: string(),
  icon: optional(string(), ''),
  /** How often a mole that is hit leaves the prop behind, from 0 to 1. */
  drop: optional(number(), 0),
  score_ratio: optional(number(), 1),
  /** How long the prop acts, in seconds. */
  duration: optional(number(), 0),
  /** The points for moles that run into each other. */
  collision_score: optional(number(), 0),
  /** How many blows a mole takes that wears the prop. */
  attack: optional(number(), 2),
})
export type Prop = InferOutput<typeof prop>

const table = fallback(object({ props: array(prop) }), { props: [] })

/** Loads the table of props; without it the game has none. */
export async function loadWhackPropsTable(): Promise<Prop[]> {
  const path = 'assets/x/games/whack_a_mole/json/props.json'
  return parse(table, await readAssetJson(path)).props
}

export function chooseDrop(props: readonly Prop[]): Prop | undefined {
  const chance = clock.random()
  const candidates = chance ? props.filter(({ drop }) => chance <= drop) : []
  const chosen = candidates[Math.floor(clock.random() * candidates.length)]
  if (chosen) debugLog(`掉落道具 ：：： ${chosen.name}`)
  return chosen
}
