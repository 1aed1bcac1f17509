import { splitIntoWords } from '../texts'

/** Where the child is meant, scripts say "<player>". */
const player = /<player>/gi

/** The one who speaks is the child itself. */
export const isChild = (name: string): boolean => /^(<player>|player)$/i.test(name)

export function withChildName(text: string, name: string): string {
  return text.replaceAll(player, () => name)
}

/** A line with the child's name has a voice for each of its pieces: "Hi, ", "<player>", "! Come on." */
export function spokenPieces(line: string): string[] {
  return splitIntoWords(line, player)
}
