import { isOurs } from '@/core/isOurs'

/** What a poster leads to: a "pack" or an "album", and the number under which it was shared. */
export interface SharedWords {
  val: string
  id: string
}

/** Reads the text of a scanned code; nothing where the code is of another kind, or from strangers. */
export function sharedWordsIn(text: string): SharedWords | undefined {
  if (!URL.canParse(text) || !isOurs(text)) return undefined
  const { searchParams } = new URL(text)
  const [val, id] = [searchParams.get('val'), searchParams.get('id')]
  return val && id ? { val, id } : undefined
}
