/** A buzz under the finger, where the device has a motor. */
export function vibrateDevice(milliseconds = 1000): void {
  navigator.vibrate?.(milliseconds)
}
