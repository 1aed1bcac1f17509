import { type Course, type Line, levels, type Pair } from '../content'

/** A mood colours the whole line, or shows in a movement before it. */
const moods: Record<string, { state?: string; action?: string }> = {
  happy: { state: 'happy' },
  excited: { state: 'happy', action: 'cheer' },
  surprised: { action: 'jump' },
  thinking: { action: 'think' },
  worried: { action: 'sad' },
  sad: { action: 'sad' },
}

/** Who says a line, or listens while the child says it: whoever spoke last, at the beginning whoever speaks next. */
export function partnerAt({ dialogue }: Course, index: number): string {
  const others = (lines: Line[]) => lines.filter(({ speaker }) => speaker !== 'player')
  const partner = others(dialogue.slice(0, index + 1)).at(-1) ?? others(dialogue)[0]
  if (!partner) throw new Error('the child talks to nobody')
  return partner.speaker
}

export function lineItem(course: Course, index: number) {
  const line = course.dialogue[index]!
  return line.childReads ? readAloud(course, line, partnerAt(course, index)) : saidLine(line)
}

export const saidLine = ({ speaker, mood, en, zh, picture }: Line) => ({
  type: 'dialogue',
  character: speaker,
  text: en,
  text_zh: zh,
  ...(picture && { image: picture, image_only: true }),
  ...moods[mood],
})

/** They hear a line before they say it themselves. */
const beginners = new Set(levels.filter(({ band }) => band === 'enlighten' || band === 'starters').map(({ id }) => id))

/** Somebody listens while the child says a sentence. */
export function readAloud(course: Course, { en, zh }: Pair, character: string) {
  const again = { type: 'dialogue', character, text: en, text_zh: zh }
  return {
    type: 'assess',
    character,
    ...(beginners.has(course.level) && { text: en }),
    assess_text: en,
    tips: zh,
    // Who couldn't say it hears it, and tries again.
    feedback: [[again]],
    skill_type: 'Speaking',
    test_point: pointIn(course, en),
  }
}

/** What a sentence is remembered by; one with the child's own name in it goes by what it teaches. */
export function pointIn({ patterns }: Course, sentence: string): string {
  return sentence.includes('<player>') ? (patterns[0]?.en ?? sentence) : sentence
}
