import type { PhotoRegion } from '@/ui/pictures/regionMarks'

/** A word that the server has read on the photo, and its place there. */
export interface ReadWord extends PhotoRegion {
  word: string
}

export interface FoundWords {
  /** For each dictated word, whether it stands on the paper. */
  right: boolean[]
  found: ReadWord[]
  missing: string[]
}

/** Looks for the dictated words among the words on the paper: each word on the paper counts once. */
export function findWords(dictated: readonly string[], read: readonly ReadWord[]): FoundWords {
  const left = [...read]
  const matches = dictated.map(word => matchWord(word, left))
  return {
    right: matches.map(match => match !== undefined),
    found: matches.filter(match => match !== undefined),
    missing: dictated.filter((_, index) => !matches[index]),
  }
}

/**
 * Takes a word or phrase out of `left`. The words of a phrase stand one behind the other; the place is that of the
 * first one.
 */
function matchWord(word: string, left: ReadWord[]): ReadWord | undefined {
  const parts = word.toLowerCase().split(' ')
  const at = left.findIndex((_, start) =>
    parts.every((part, offset) => left[start + offset]?.word.toLowerCase() === part),
  )
  return at < 0 ? undefined : left.splice(at, parts.length)[0]
}
