import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { lengthOf, RATE, type Sound } from './dsp'
import { execute } from './instruments'

/** 16-bit WAV file. */
export function wav(channels: Sound): Buffer {
  const count = channels.length
  const length = lengthOf(channels)
  const file = Buffer.alloc(44 + length * count * 2)
  file.write('RIFF', 0)
  file.writeUInt32LE(file.length - 8, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(count, 22)
  file.writeUInt32LE(RATE, 24)
  file.writeUInt32LE(RATE * count * 2, 28)
  file.writeUInt16LE(count * 2, 32)
  file.writeUInt16LE(16, 34)
  file.write('data', 36)
  file.writeUInt32LE(length * count * 2, 40)
  let at = 44
  for (let i = 0; i < length; i++) {
    for (const channel of channels) {
      file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, channel[i]!)) * 32767), at)
      at += 2
    }
  }
  return file
}

/** The samples of one frame. */
const AROUND = 1152

/**
 * MP3 whose decoded sound is exactly as long as the given one. A loop is encoded with a frame of its own end before it
 * and of its own start after it, and the file's gapless mark is widened to cut both off: so the encoder never meets
 * an edge, and the seam is as clean as any other place.
 */
export async function mp3(channels: Sound, loop: boolean): Promise<Buffer> {
  const folder = await mkdtemp(join(tmpdir(), 'sound-'))
  try {
    const from = join(folder, 'in.wav')
    const to = join(folder, 'out.mp3')
    await writeFile(from, wav(loop ? channels.map(withSeam) : channels))
    const quality = ['--quiet', '-q', '2', '--cbr', '-b', '64', '-m', channels.length === 1 ? 'm' : 'j']
    // Left alone, lame changes the rate and turns everything down to 95 %.
    const unchanged = ['--noreplaygain', '--resample', `${RATE / 1000}`, '--scale', `${1 / 0.95}`]
    await execute('lame', [...quality, ...unchanged, from, to])
    const file = await readFile(to)
    return loop ? widenGaplessMark(file) : file
  } finally {
    await rm(folder, { recursive: true })
  }
}

function withSeam(channel: Float32Array): Float32Array {
  const wide = new Float32Array(channel.length + 2 * AROUND)
  wide.set(channel.subarray(channel.length - AROUND))
  wide.set(channel, AROUND)
  wide.set(channel.subarray(0, AROUND), AROUND + channel.length)
  return wide
}

function widenGaplessMark(file: Buffer): Buffer {
  const info = file.indexOf('Info')
  const mark = file.indexOf('LAME', info) + 21
  if (info < 0 || info > 200 || mark < 21) throw new Error('the encoder wrote no gapless mark')
  const both = file.readUIntBE(mark, 3)
  const before = (both >> 12) + AROUND
  const after = (both & 0xfff) + AROUND
  if (before > 4095 || after > 4095) throw new Error('the gapless mark has no room')
  file.writeUIntBE(before * 4096 + after, mark, 3)
  let crc = 0
  for (const byte of file.subarray(0, 190)) {
    crc ^= byte
    for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >>> 1) ^ 0xa001 : crc >>> 1
  }
  file.writeUInt16BE(crc, 190)
  return file
}
