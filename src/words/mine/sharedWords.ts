/** The words behind a poster's code: their kind, "pack" or "album", and the number under which they are shared. */
export interface SharedWords {
  val: string
  id: string
}

/**
 * Reads the text of a scanned code; undefined where it isn't one of this app's posters. The server chooses the address
 * behind them, and knows its numbers.
 */
export function sharedWordsIn(text: string): SharedWords | undefined {
  if (!URL.canParse(text)) return undefined
  const { searchParams } = new URL(text)
  const val = searchParams.get('val')
  const id = searchParams.get('id')
  return val && id ? { val, id } : undefined
}
