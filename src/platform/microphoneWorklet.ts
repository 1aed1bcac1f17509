/** The browser's interface for code that runs with the sound. */
declare class AudioWorkletProcessor {
  readonly port: MessagePort
}
declare function registerProcessor(name: string, processor: typeof AudioWorkletProcessor): void

/** The number of samples in 32 ms at 16 kHz. */
const pieceLength = 512

/** Passes on the microphone's sound, in pieces of equal length. */
class Recorder extends AudioWorkletProcessor {
  private piece = new Float32Array(pieceLength)
  private filled = 0

  process([input]: Float32Array[][]): boolean {
    const samples = input?.[0]
    if (!samples) return true
    this.piece.set(samples, this.filled)
    this.filled += samples.length
    if (this.filled === pieceLength) {
      this.port.postMessage(this.piece, [this.piece.buffer])
      this.piece = new Float32Array(pieceLength)
      this.filled = 0
    }
    return true
  }
}

registerProcessor('recorder', Recorder)
