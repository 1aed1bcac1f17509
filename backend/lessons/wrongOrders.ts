/**
 * A sentence's words in two orders that nobody says. Both begin like the right order, so that the capital letter gives
 * nothing away; commas and the last mark stay where they were.
 */
export function wrongOrders(sentence: string[]): string[] {
  const marks = sentence.map(piece => /[,.!?]*$/.exec(piece)?.[0] ?? '')
  const [first = '', second = '', ...others] = sentence.map((piece, index) =>
    marks[index] ? piece.slice(0, -marks[index].length) : piece,
  )
  const [last = '', beforeLast = ''] = others.toReversed()
  // Leaves out "cold but sunny", which is as good the other way round.
  const joined = /^(and|but|or)$/.test(beforeLast)
  const orders = [
    [first, ...others, second],
    joined ? [first, second, ...others.slice(0, -2), last, beforeLast] : [first, ...others.toReversed(), second],
  ]
  return [...new Set(orders.map(pieces => pieces.map((piece, index) => piece + marks[index]).join(' ')))]
}
