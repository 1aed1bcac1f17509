const word = /[\p{Script=Latin}\p{M}\d_]+(?:'[\p{Script=Latin}\p{M}\d_]+)*/gu
const plain = (text: string) => text.replaceAll('’', "'")

/** The words of a text, as they are counted, read and scored: "It’s a café!" has three. */
export function wordsIn(text: string): string[] {
  return plain(text).match(word) ?? []
}

/** The text in so many pieces: each word with what stands around it. */
export function piecesIn(text: string): string[] {
  const starts = Array.from(plain(text).matchAll(word), ({ index }) => index)
  return starts.map((start, index) => text.slice(index && start, starts[index + 1]))
}

/** How a word is read aloud, in letters from a to z: "Café" is "cafe", "21" is "twenty one". */
export function asRead(word: string): string[] {
  if (/^\d+$/.test(word)) return numberAsRead(word)
  return [word.normalize('NFD').replaceAll(/\p{M}/gu, '').toLowerCase()]
}

const small =
  'zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen'.split(
    ' ',
  )
const tens = 'twenty thirty forty fifty sixty seventy eighty ninety'.split(' ')
export const numberWords = [...small, ...tens, 'hundred', 'thousand']

/** Four digits are read like a year, and what isn't round like the number of a phone or a room. */
function numberAsRead(digits: string): string[] {
  const number = Number(digits)
  if (number < 100) return underHundred(number)
  if (number < 10_000 && number % 1000 === 0) return [...underHundred(number / 1000), 'thousand']
  if (number < 10_000 && number % 100 === 0) return [...underHundred(number / 100), 'hundred']
  if (digits.length === 4 && number % 100 > 9)
    return [...underHundred(Math.floor(number / 100)), ...underHundred(number % 100)]
  return [...digits].flatMap(digit => underHundred(Number(digit)))
}

function underHundred(number: number): string[] {
  const word = small[number]
  if (word) return [word]
  const ten = tens[Math.floor(number / 10) - 2] ?? ''
  const rest = number % 10
  return rest ? [ten, ...underHundred(rest)] : [ten]
}
