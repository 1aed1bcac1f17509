/** How many cards stand side by side where there is so much room. */
export function columnsIn(width: number, card: { width: number } | undefined, gap: number): number {
  return card ? Math.max(1, Math.floor((width - gap) / (card.width + gap))) : 1
}
