import { wait } from '@/platform/clock'

/** Two taps within this time are one double tap: the second one means what the child saw at the first. */
export const secondTapMs = 400

/** A view over the page has closed: a second tap on it would reach the page. */
export class UncoveredEvent {}

/** Tags of guarded taps and locations of pushed pages, oldest first: a child's double tap must not act twice. */
const recentTaps: { tag: string }[] = []

export function isRecentTap(tag: string): boolean {
  return tag !== '' && recentTaps.at(-1)?.tag === tag
}

/** True where no tap is remembered, so that any next one acts. */
export const noneIsRecent = () => recentTaps.length === 0

/** Remembers the tap for that long. Gives the function that forgets it sooner. */
export function rememberTap(tag: string, windowMs = 2000): () => void {
  const tap = { tag }
  recentTaps.push(tap)
  const forget = () => {
    const at = recentTaps.indexOf(tap)
    if (at >= 0) recentTaps.splice(at, 1)
  }
  setTimeout(forget, windowMs)
  return forget
}

export function forgetOldestTap(): void {
  recentTaps.shift()
}

/** Runs the action unless the same tag ran last, and less than the window ago. */
export async function runGuardedTap(action: () => unknown, tag: string, windowMs = 2000): Promise<void> {
  if (isRecentTap(tag)) return wait(1)
  action()
  rememberTap(tag, windowMs)
}
