import { array, fallback, type InferOutput, number, object, optional, parse, string } from 'valibot'
import { readAssetJson } from '@/core/resources/ResourceCache'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'

const prop = object({
  /** What becomes of a mole: a state or a way to move. */
  type: string(),
  name: string(),
  icon: optional(string(), ''),
  /** 0 to 1: how often a mole that is hit leaves it behind. */
  drop: optional(number(), 0),
  score_ratio: optional(number(), 1),
  /** Seconds. */
  duration: optional(number(), 0),
  /** For moles that run into each other. */
  collision_score: optional(number(), 0),
  /** So many blows until it gives in. */
  attack: optional(number(), 2),
})
export type Prop = InferOutput<typeof prop>

const table = fallback(object({ props: array(prop) }), { props: [] })

/** Without its table the game has no props. */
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
