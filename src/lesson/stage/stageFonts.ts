import { logFailure } from '@/platform/errors'

export const bubbleFontFamily = '"Chinese Marks", ResourceHanRoundedCN, sans-serif'
export const showFont = '"Lilita One", sans-serif'

/** Loads the stage's fonts before anything is drawn: a canvas doesn't wait for them as a page does. */
export async function loadStageFonts(): Promise<void> {
  await Promise.all([loadLetters(`60px ${showFont}`), lettersOf('A')])
}

/**
 * Loads the font files for the letters of this text: each font comes in several files. Nothing where they are loaded
 * already.
 */
export function lettersOf(text: string): Promise<void> | undefined {
  const font = `700 60px ${bubbleFontFamily}`
  return document.fonts.check(font, text) ? undefined : loadLetters(font, text)
}

async function loadLetters(font: string, text?: string): Promise<void> {
  await document.fonts.load(font, text).catch(logFailure)
}
