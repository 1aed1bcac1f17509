/** For phone numbers and names: the first and the last letter stay. */
export function maskMiddleOfText(text: string): string {
  const letters = [...text]
  if (letters.length < 2) return text
  return `${letters[0]}${'*'.repeat(letters.length - 2)}${letters.at(-1)}`
}
