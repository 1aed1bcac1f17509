/** All lengths and places are in bytes, except the numbers of steps, taps, inputs and outputs. */
type Convolve = (
  input: number,
  weights: number,
  bias: number,
  output: number,
  steps: number,
  stepStride: number,
  taps: number,
  tapStride: number,
  inputs: number,
  outputs: number,
) => void

/** training/convolve.wat, for many numbers at once: several times as fast as the same loop in JavaScript. */
const CODE =
  'AGFzbQEAAAABDgFgCn9/f39/f39/f38AAg8BA2VudgZtZW1vcnkCAAEDAgEABwwBCGNvbnZvbHZlAAAK8gMB7wMCCn8LewNAQQAhCwNAIAIgCkECdGr9AAQAIRQgAiAKQQJ0av0ABBAhFSAUIRcgFCEZIBQhGyAUIR0gFSEYIBUhGiAVIRwgFSEeIAEgCiAIbEECdCAGbGohDkEAIQwDQCAAIAsgBWwgDCAHbGpqIQ8gDyAFaiEQIBAgBWohESARIAVqIRIgDyAIQQJ0aiENA0AgDv0ABAAhFCAO/QAEECEVIA/9CQIAIRYgFyAWIBT95gH95AEhFyAYIBYgFf3mAf3kASEYIBD9CQIAIRYgGSAWIBT95gH95AEhGSAaIBYgFf3mAf3kASEaIBH9CQIAIRYgGyAWIBT95gH95AEhGyAcIBYgFf3mAf3kASEcIBL9CQIAIRYgHSAWIBT95gH95AEhHSAeIBYgFf3mAf3kASEeIA5BIGohDiAQQQRqIRAgEUEEaiERIBJBBGohEiAPQQRqIg8gDUkNAAsgDEEBaiIMIAZJDQALIAMgCyAJbCAKakECdGohEyATIBf9CwQAIBMgGP0LBBAgEyAJQQJ0aiETIBMgGf0LBAAgEyAa/QsEECATIAlBAnRqIRMgEyAb/QsEACATIBz9CwQQIBMgCUECdGohEyATIB39CwQAIBMgHv0LBBAgC0EEaiILIARJDQALIApBCGoiCiAJSQ0ACws='

export function convolutionIn(memory: WebAssembly.Memory): Convolve {
  const module = new WebAssembly.Module(Uint8Array.from(atob(CODE), letter => letter.charCodeAt(0)))
  return new WebAssembly.Instance(module, { env: { memory } }).exports.convolve as Convolve
}
