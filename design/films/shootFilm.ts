import {
  AudioData,
  AudioEncoder,
  type EncodedAudioChunk,
  type EncodedAudioChunkMetadata,
  type EncodedVideoChunk,
  type EncodedVideoChunkMetadata,
  VideoEncoder,
  VideoFrame,
} from '@napi-rs/webcodecs'
import {
  BufferTarget,
  EncodedAudioPacketSource,
  EncodedPacket,
  EncodedVideoPacketSource,
  Mp4OutputFormat,
  Output,
} from 'mediabunny'
import { act, isEntry, type SpokenLine, silenceFrames } from './acting'
import { camera } from './camera'
import { type Acted, type FilmClip, framesPerSecond, quality, type VoicedClip, type VoicedFilm } from './film'
import type { MadeFilm } from './makeFilm'
import { sungClip } from './song'
import { heard, loudnessOf, sampleRate } from './voices'

const frameSamples = sampleRate / framesPerSecond
const microseconds = 1_000_000
const frameTime = microseconds / framesPerSecond

/** Draws and speaks a film, and writes it as MP4 (H.264 and AAC). */
export default async function (film: VoicedFilm): Promise<MadeFilm> {
  const clips = await Promise.all(film.clips.map(clip => played(film, clip)))
  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target: new BufferTarget() })
  const video = new EncodedVideoPacketSource('avc')
  const audio = new EncodedAudioPacketSource('aac')
  output.addVideoTrack(video, { frameRate: framesPerSecond })
  output.addAudioTrack(audio)
  await output.start()
  const common = await camera(film)

  const failures: unknown[] = []
  const packets: Promise<void>[] = []
  const images = new VideoEncoder({
    output: (chunk, meta) => packets.push(video.add(packet(chunk), inColour(meta))),
    error: error => failures.push(error),
  })
  images.configure({
    codec: 'avc1.42E01F',
    width: film.width,
    height: film.height,
    bitrate: film.width * film.height * quality.pixel,
    bitrateMode: 'variable',
    framerate: framesPerSecond / 2,
  })
  const sounds = new AudioEncoder({
    output: (chunk, meta) => packets.push(audio.add(packet(chunk), soundOf(meta))),
    error: error => failures.push(error),
  })
  sounds.configure({ codec: 'mp4a.40.2', sampleRate, numberOfChannels: 1, bitrate: quality.sound })

  let shown = 0
  for (const { clip, sound, pictures } of clips) {
    const draw = clip.behind ? await camera({ ...film, behind: clip.behind }) : common
    sounds.encode(heardAt(sound, shown))
    for (const { from, length, acted } of heldPictures(clip, pictures)) {
      const picture = new VideoFrame(await draw(acted), {
        format: 'I420',
        codedWidth: film.width,
        codedHeight: film.height,
        timestamp: (shown + from) * frameTime,
        duration: length * frameTime,
      })
      images.encode(picture, { keyFrame: isEntry(clip, from) })
      picture.close()
      await room(images)
    }
    shown += pictures.length
  }
  await Promise.all([images.flush(), sounds.flush()])
  await Promise.all(packets)
  if (failures.length > 0) throw failures[0]
  await output.finalize()
  return {
    mp4: new Uint8Array(output.target.buffer ?? []),
    clips: clips.map(({ clip: { name }, pictures }) => ({ name, frames: pictures.length })),
  }
}

async function played(film: VoicedFilm, clip: VoicedClip) {
  if (film.music) {
    const { sound, acted } = await sungClip(clip.lines, film.music)
    const pictures = act(film, acted)
    const whole = new Float32Array(pictures.length * frameSamples)
    whole.set(sound.subarray(0, whole.length))
    return { clip, sound: whole, pictures }
  }
  const voices = clip.lines.map(({ say, voice }) => heard(say, voice))
  const lines: SpokenLine[] = clip.lines.map((line, index) => ({
    ...line,
    loudness: loudnessOf(voices[index]!, frameSamples),
  }))
  const pictures = act(film, lines)
  return { clip, sound: track(voices, pictures.length), pictures }
}

/**
 * The frames of a clip, where equal ones become a single one that is shown for longer. The last one stays apart, as a
 * film has to end with a frame of the usual length.
 */
function heldPictures(clip: FilmClip, pictures: readonly Acted[][]) {
  const held: { from: number; length: number; acted: readonly Acted[] }[] = []
  let last = ''
  for (const [from, acted] of pictures.entries()) {
    const pose = JSON.stringify(acted)
    const still = held.at(-1)
    if (still && pose === last && !isEntry(clip, from) && from < pictures.length - 1) still.length++
    else held.push({ from, length: 1, acted })
    last = pose
  }
  return held
}

/**
 * Waits until the encoder has worked off most frames, as those that wait fill the memory. A flush would make room, too,
 * but the encoder would forget what it has learnt of the film.
 */
async function room(images: VideoEncoder): Promise<void> {
  while (images.encodeQueueSize > 16)
    await new Promise<void>(less => images.addEventListener('dequeue', () => less(), { once: true }))
}

const soundOf = (meta: EncodedAudioChunkMetadata | undefined) =>
  meta?.decoderConfig && { decoderConfig: { ...meta.decoderConfig, sampleRate, numberOfChannels: 1 } }

/** Adds the colour space: without it, a player guesses that by the film's size. */
const inColour = (meta: EncodedVideoChunkMetadata | undefined) =>
  meta?.decoderConfig && {
    ...meta,
    decoderConfig: {
      ...meta.decoderConfig,
      colorSpace: { primaries: 'bt709', transfer: 'bt709', matrix: 'bt709', fullRange: false } as const,
    },
  }

function packet(chunk: EncodedVideoChunk | EncodedAudioChunk): EncodedPacket {
  const data = new Uint8Array(chunk.byteLength)
  chunk.copyTo(data)
  return new EncodedPacket(
    data,
    chunk.type,
    chunk.timestamp / microseconds,
    (chunk.duration ?? frameTime) / microseconds,
  )
}

/** The sound of a clip, with each voice where its frames are. */
function track(voices: readonly Float32Array[], frames: number): Float32Array<ArrayBuffer> {
  const data = new Float32Array(frames * frameSamples)
  let at = silenceFrames * frameSamples
  for (const voice of voices) {
    data.set(voice, at)
    at += (Math.ceil(voice.length / frameSamples) + silenceFrames) * frameSamples
  }
  return data
}

const heardAt = (data: Float32Array<ArrayBuffer>, from: number) =>
  new AudioData({
    format: 'f32-planar',
    sampleRate,
    numberOfFrames: data.length,
    numberOfChannels: 1,
    data,
    timestamp: (from / framesPerSecond) * microseconds,
  })
