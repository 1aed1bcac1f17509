/** The function that gets all log lines. It drops them until a developer sets another one. */
let hook: (text: string) => void = () => {}

export function debugLog(text: string): void {
  hook(text)
}

export function setDebugLog(next: (text: string) => void): void {
  hook = next
}

/** Prints a line to the console in any case. */
export function print(text: string): void {
  console.info(text)
}
