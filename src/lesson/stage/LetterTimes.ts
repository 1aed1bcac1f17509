import { array, fallback, number, parse } from 'valibot'
import { dialogueSoundPath } from '@/core/resources/courseAssets'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { lineTimesPath, loadLineTimes } from '@/core/script/lineTimes'
import { scriptTestMode } from '@/core/script/prepareLessonScript'
import { debugLog } from '@/platform/log'

const seconds = fallback(array(number()), [])
const placeholder = '<player>'

/** How many of a line's letters are heard by this second of its voice; none where their times aren't known. */
export function lettersHeard(text: string, times: readonly number[], second: number): number {
  if (!times.length) return 0
  const next = times.findIndex(time => time > second)
  return next < 0 ? text.length : next
}

/** Tells when each letter of a line is heard. */
export class LetterTimes {
  /** The letter times of the lesson's lines, by the text in its script. */
  private lines = new Map<string, readonly number[]>()

  async loadLessonAlignment(level: string, name: string): Promise<void> {
    if (scriptTestMode.isOn) return
    this.lines = await loadLineTimes(level, name)
    if (!this.lines.size) debugLog(`❌ 获取alignment失败 ! ${lineTimesPath(level, name)}`)
  }

  /** The times of the letters of a line, or of several lines one after the other. */
  async charTimings(role: string, text: string | readonly string[]): Promise<readonly number[]> {
    if (typeof text === 'string') return this.lineTimings(role, text)
    const times = await Promise.all(text.map(line => this.lineTimings(role, line)))
    return times.flat()
  }

  /**
   * The times of a line's letters, in seconds from its beginning; empty where they aren't known. Where the child's name
   * is said, the times of its own recording take the place of the placeholder's, and the rest is moved.
   */
  private async lineTimings(role: string, text: string): Promise<readonly number[]> {
    if (!text) return []
    const line = this.lines.get(text) ?? (await timesOfSound(role, text.replaceAll(placeholder, '')))
    const at = text.indexOf(placeholder)
    const base = line[at]
    if (at < 0 || base === undefined) return line
    const name = await timesOfSound(role, placeholder)
    const last = name.at(-1)
    if (last === undefined) return line
    const rest = line.slice(at + placeholder.length)
    return [...line.slice(0, at), ...name.map(time => time + base), ...rest.map(time => time + last)]
  }
}

/** The times that lie beside a recording. */
async function timesOfSound(role: string, text: string): Promise<readonly number[]> {
  // The voices speak English only.
  if (!/[a-z\d]/i.test(text)) return []
  const path = dialogueSoundPath(role, text).replace(/mp3$/, 'json')
  const times = parse(seconds, await ResourceCache.instance.findJson(path))
  if (!times.length) debugLog(`❌ 获取单个句子alignment失败 ! ${path}`)
  return times
}
