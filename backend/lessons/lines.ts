import type { Course, Line } from '../content'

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

export function lineItem(course: Course, index: number, saidFirst: boolean) {
  const { speaker, mood, en, zh, childReads } = course.dialogue[index]!
  const character = partnerAt(course, index)
  if (!childReads) return { type: 'dialogue', character: speaker, text: en, text_zh: zh, ...moods[mood] }
  return {
    type: 'assess',
    character,
    ...(saidFirst && { text: en }),
    assess_text: en,
    tips: zh,
    // A child who couldn't say it hears it, and tries again.
    feedback: [[{ type: 'dialogue', character, text: en, text_zh: zh }]],
    skill_type: 'Speaking',
    test_point: en,
  }
}
