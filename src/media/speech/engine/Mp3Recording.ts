import { Mp3Encoder } from '@breezystack/lamejs'
import { SAMPLE_RATE } from './spectrum'

const kilobitsPerSecond = 32
const bytesPerSecond = kilobitsPerSecond * 125

/** Encodes the recording while the child speaks, so that it is ready at once. */
export class Mp3Recording {
  private readonly encoder = new Mp3Encoder(1, SAMPLE_RATE, kilobitsPerSecond)
  private readonly blocks: Uint8Array<ArrayBuffer>[] = []

  add(samples: Float32Array): void {
    this.keep(this.encoder.encodeBuffer(Int16Array.from(samples, sample => Math.max(-1, Math.min(1, sample)) * 32767)))
  }

  /** Drops everything but the last seconds of the recording. */
  keepLast(seconds: number): void {
    let rest = this.blocks.reduce((sum, { length }) => sum + length, 0)
    const first = this.blocks.findIndex(({ length }) => {
      rest -= length
      return rest < seconds * bytesPerSecond
    })
    this.blocks.splice(0, first)
  }

  finish(): Blob {
    this.keep(this.encoder.flush())
    return new Blob(this.blocks, { type: 'audio/mpeg' })
  }

  private keep(block: Uint8Array): void {
    if (block.length) this.blocks.push(new Uint8Array(block))
  }
}
