import { array, fallback, number, parse, record, string } from 'valibot'
import { ResourceCache } from '../resources/ResourceCache'

const seconds = fallback(array(number()), [])
const alignment = fallback(record(string(), record(string(), seconds)), {})

export const lineTimesPath = (level: string, name: string): string => `courses/publish/${level}/${name}_align.jzst`

/**
 * The times of the letters in the lines of a published lesson, by the lines as its script has them. Lines that have
 * none there have their times beside their sound.
 */
export async function loadLineTimes(level: string, name: string): Promise<Map<string, readonly number[]>> {
  const file = parse(alignment, await ResourceCache.instance.findJson(lineTimesPath(level, name)))
  return new Map(Object.values(file).flatMap(lines => Object.entries(lines).filter(([, times]) => times.length)))
}
