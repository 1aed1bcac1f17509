import { wait } from '@/platform/clock'

/** The second tap of a child that taps twice comes sooner: it means what the child saw at the first. */
export const secondTapMs = 400

/** Tags of guarded taps and locations of pushed pages, oldest first: a child's double tap must not act twice. */
const recentTapTags: string[] = []

export function isRecentTap(tag: string): boolean {
  return tag !== '' && recentTapTags.at(-1) === tag
}

/** Every tap acts. */
export const noneIsRecent = () => recentTapTags.length === 0

export function rememberTap(tag: string, windowMs = 2000): void {
  recentTapTags.push(tag)
  setTimeout(forgetOldestTap, windowMs)
}

export function forgetOldestTap(): void {
  recentTapTags.shift()
}

/** Runs the action unless the same tag ran last, and less than the window ago. */
export async function runGuardedTap(action: () => unknown, tag: string, windowMs = 2000): Promise<void> {
  if (isRecentTap(tag)) return wait(1)
  action()
  rememberTap(tag, windowMs)
}
