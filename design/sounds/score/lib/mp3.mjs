import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { RATE } from './dsp.mjs'
import { execute } from './instruments.mjs'

/** 16-bit WAV file. */
export function wav(channels) {
  const count = channels.length,
    length = channels[0].length,
    file = Buffer.alloc(44 + length * count * 2)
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
  for (let i = 0, at = 44; i < length; i++) {
    for (const channel of channels) {
      file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, channel[i])) * 32767), at)
      at += 2
    }
  }
  return file
}

const AROUND = 1152 // one frame

/**
 * MP3 whose decoded sound is exactly as long as the given one. A loop is encoded with a frame of its own end before it
 * and of its own start after it, and the file's gapless mark is widened to cut both off: so the encoder never meets
 * an edge, and the seam is as clean as any other place.
 */
export async function mp3(channels, loop) {
  const length = channels[0].length
  const padded = !loop
    ? channels
    : channels.map(channel => {
        const wide = new Float32Array(length + 2 * AROUND)
        wide.set(channel.subarray(length - AROUND))
        wide.set(channel, AROUND)
        wide.set(channel.subarray(0, AROUND), AROUND + length)
        return wide
      })
  const folder = await mkdtemp(join(tmpdir(), 'sound-'))
  try {
    await writeFile(join(folder, 'in.wav'), wav(padded))
    await execute('lame', [
      '--quiet',
      '-q',
      '2',
      '--cbr',
      '-b',
      '64',
      '-m',
      channels.length === 1 ? 'm' : 'j',
      '--noreplaygain',
      '--resample',
      `${RATE / 1000}`,
      '--scale',
      `${1 / 0.95}`, // left alone, lame changes the rate and turns everything down to 95 %
      join(folder, 'in.wav'),
      join(folder, 'out.mp3'),
    ])
    const file = await readFile(join(folder, 'out.mp3'))
    return loop ? widenGaplessMark(file) : file
  } finally {
    await rm(folder, { recursive: true })
  }
}

function widenGaplessMark(file) {
  const info = file.indexOf('Info'),
    mark = file.indexOf('LAME', info) + 21
  if (info < 0 || info > 200 || mark < 21) throw new Error('the encoder wrote no gapless mark')
  const both = file.readUIntBE(mark, 3),
    before = (both >> 12) + AROUND,
    after = (both & 0xfff) + AROUND
  if (before > 4095 || after > 4095) throw new Error('the gapless mark has no room')
  file.writeUIntBE(before * 4096 + after, mark, 3)
  let crc = 0
  for (let i = 0; i < 190; i++) {
    crc ^= file[i]
    for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >>> 1) ^ 0xa001 : crc >>> 1
  }
  file.writeUInt16BE(crc, 190)
  return file
}
