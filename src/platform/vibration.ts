/** Lets the device vibrate, where it can. */
export function vibrateDevice(milliseconds = 1000): void {
  navigator.vibrate?.(milliseconds)
}
