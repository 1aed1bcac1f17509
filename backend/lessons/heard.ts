export interface Heard {
  speaker: string
  text: string
}

/** All that is said in a script or in a part of it, and by whom. */
export function heardIn(part: unknown): Heard[] {
  if (Array.isArray(part)) return part.flatMap(heardIn)
  if (typeof part !== 'object' || part === null) return []
  const speaker = 'character' in part ? part.character : undefined
  return Object.entries(part).flatMap(([key, value]) =>
    typeof speaker === 'string' && typeof value === 'string' && /^text2?$/.test(key)
      ? { speaker, text: value }
      : heardIn(value),
  )
}

/** A text as the speech program is to say it: a gap is a short pause, and words that the app puts in are said apart. */
export function asSpoken(text: string): string {
  return text
    .replaceAll(/\s*___/g, '...')
    .replaceAll('<WrongWords>', '')
    .trim()
}
