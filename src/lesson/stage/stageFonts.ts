import { debugLog } from '@/platform/log'

export const spokenFont = '"Chinese Marks", ResourceHanRoundedCN, sans-serif'
export const showFont = '"Lilita One", sans-serif'

/** A canvas doesn't wait for its letters as a page does: they must be there before it draws. */
export async function loadStageFonts(): Promise<void> {
  const fonts = [`700 60px ${spokenFont}`, `60px ${showFont}`]
  await Promise.all(fonts.map(font => document.fonts.load(font))).catch(error => debugLog(`${error}`))
}
