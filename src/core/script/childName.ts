import { splitIntoWords } from '../texts'

/** How scripts write the child's name. */
const player = /<player>/gi

/** True for the child's own role. */
export const isChild = (name: string): boolean => /^(<player>|player)$/i.test(name)

export function withChildName(text: string, name: string): string {
  return text.replaceAll(player, () => name)
}

/** A line with the child's name has a voice for each of its pieces: "Hi, ", "<player>", "! Come on." */
export function spokenPieces(line: string): string[] {
  return splitIntoWords(line, player)
}
