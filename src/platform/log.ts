/** The diagnostic hook. It drops every text until a developer puts in a function of their own. */
let hook: (text: string) => void = () => {}

export function debugLog(text: string): void {
  hook(text)
}

export function setDebugLog(next: (text: string) => void): void {
  hook = next
}

/** The console: lines that are always printed. */
export function print(text: string): void {
  console.info(text)
}
