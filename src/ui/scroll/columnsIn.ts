/** How many cards fit side by side in this width. */
export function columnsIn(width: number, card: { width: number } | undefined, gap: number): number {
  return card ? Math.max(1, Math.floor((width - gap) / (card.width + gap))) : 1
}
