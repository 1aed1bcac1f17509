import { createMp3Encoder } from 'wasm-media-encoders'
import { SAMPLE_RATE } from './Spectrum'

/** One encoder serves all recordings, as each of them ends before the next one begins. */
let encoder: Awaited<ReturnType<typeof createMp3Encoder>>

/** Loads the encoder, without which no recording can begin. */
export async function loadMp3Encoder(): Promise<void> {
  encoder ??= await createMp3Encoder()
}

/** Encodes the recording while the child speaks, so that it is ready at once. */
export class Mp3Recording {
  private pieces: Float32Array[] = []
  private blocks: Uint8Array<ArrayBuffer>[] = []

  constructor() {
    this.begin()
  }

  add(samples: Float32Array): void {
    this.pieces.push(samples)
    this.keep(encoder.encode([samples]))
  }

  /** Drops everything but the last seconds of the recording, which begins anew with them. */
  keepLast(seconds: number): void {
    let rest = seconds * SAMPLE_RATE
    const first = this.pieces.findLastIndex(({ length }) => {
      rest -= length
      return rest <= 0
    })
    const last = this.pieces.slice(Math.max(0, first))
    this.begin()
    for (const piece of last) this.add(piece)
  }

  finish(): Blob {
    this.keep(encoder.finalize())
    return new Blob(this.blocks, { type: 'audio/mpeg' })
  }

  private begin(): void {
    this.pieces = []
    this.blocks = []
    encoder.configure({ channels: 1, sampleRate: SAMPLE_RATE, bitrate: 32 })
  }

  /** Copies the block, as the encoder writes the next one in the same place. */
  private keep(block: Uint8Array): void {
    this.blocks.push(new Uint8Array(block))
  }
}
