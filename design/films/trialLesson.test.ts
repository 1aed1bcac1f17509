import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { ALL_FORMATS, BufferSource, EncodedPacketSink, Input } from 'mediabunny'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { parseCueTable, segmentOf } from '@/adventure/call/stageCues'
import { builtInTrialLesson } from '@/adventure/trial/builtInTrialLesson'
import { fileNamesFor } from '@/core/resources/lessonFiles'
import { buildTrialLesson } from './build'

let folder = ''
let files: string[] = []

beforeAll(async () => {
  const made = await mkdtemp(join(tmpdir(), 'trial-lesson-'))
  await buildTrialLesson(made)
  folder = join(made, 'assets/kiv/lessons/10000')
  files = await readdir(folder)
  // The time limit is for films that haven't been made yet.
}, 900_000)
afterAll(() => rm(join(folder, '../../../..'), { recursive: true }))

const withoutFiles = ['title', 'assess_txt', 'greeting', 'transfer', 'result', 'lesson_end', 'report', 'gift']

test.each([
  ['new_words', 0],
  ['review', 2],
  ['quiz_time', 3],
])('%s: all clips and pictures are there, and the film is as long as its table says', async (name, stage) => {
  const pages = builtInTrialLesson.lessonStages[stage]?.cfgArrayList ?? []
  const clips = parseCueTable(await readFile(join(folder, `10000_${name}.csv`), 'utf8'))
  const named = pages.flatMap(page => [
    page.startVideo,
    page.endVideo,
    page.defaultVideo,
    page.falseVideo,
    ...page.trueVideo.split(';'),
  ])
  expect(named.filter(clip => clip && !segmentOf(clips, clip))).toEqual([])

  const shown = pages.filter(({ type }) => !withoutFiles.includes(type))
  const pictures = shown.flatMap(({ type, res }) =>
    res.split(';').map(one => fileNamesFor(one, type, builtInTrialLesson)[0]),
  )
  expect(pictures.length).toBeGreaterThan(4)
  expect(pictures.filter(file => !files.includes(file))).toEqual([])

  const input = new Input({
    source: new BufferSource(await readFile(join(folder, `10000_${name}.mp4`))),
    formats: ALL_FORMATS,
  })
  const segments = [...clips.keys()].flatMap(clip => segmentOf(clips, clip) ?? [])
  expect(await input.computeDuration()).toBeCloseTo((segments.at(-1)?.end ?? 0) / 1000, 1)
  // A player can jump to where each clip begins.
  const track = await input.getPrimaryVideoTrack()
  const packets = track && new EncodedPacketSink(track)
  for (const { start } of segments)
    expect((await packets?.getKeyPacket(start / 1000 + 0.001))?.timestamp).toBeCloseTo(start / 1000, 2)
})
