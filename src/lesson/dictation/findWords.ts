import type { PhotoRegion } from '@/ui/pictures/regionMarks'

/** A word as it was read on a photo, and where. */
export interface ReadWord extends PhotoRegion {
  word: string
}

export interface FoundWords {
  found: ReadWord[]
  missing: string[]
}

/** Looks for what was dictated among what stands on the paper: each word there counts once. */
export function findWords(dictated: readonly string[], read: readonly ReadWord[]): FoundWords {
  const left = [...read]
  const found: ReadWord[] = []
  const missing: string[] = []
  for (const word of dictated) {
    const match = takeWord(word, left)
    if (match) found.push(match)
    else missing.push(word)
  }
  return { found, missing }
}

/** The words of a phrase stand one behind the other; the first one has its place. */
function takeWord(word: string, left: ReadWord[]): ReadWord | undefined {
  const parts = word.toLowerCase().split(' ')
  const at = left.findIndex((_, start) =>
    parts.every((part, offset) => left[start + offset]?.word.toLowerCase() === part),
  )
  return at < 0 ? undefined : left.splice(at, parts.length)[0]
}
