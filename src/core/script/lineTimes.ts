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
  const timesOfLine = new Map<string, readonly number[]>()
  for (const lines of Object.values(file)) {
    for (const [line, times] of Object.entries(lines)) {
      if (times.length) timesOfLine.set(line, times)
    }
  }
  return timesOfLine
}
