/** A short buzz under the finger, where the device has a motor. */
export function vibrate(milliseconds: number | number[]): void {
  navigator.vibrate?.(milliseconds)
}
