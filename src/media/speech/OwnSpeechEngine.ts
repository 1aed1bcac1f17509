import { object, parse, parseJson, pipe, string } from 'valibot'
import { AppState } from '@/core/startup/AppState'
import { clock } from '@/platform/clock'
import { logFailure, reportUncaught } from '@/platform/errors'
import { files } from '@/platform/files'
import { microphone } from '@/platform/microphone'
import type { SpeechEngineChannel } from '@/platform/speechEngine'
import { WorkerCalls } from '@/platform/WorkerCalls'
import type { ReadingInProgress } from './engine/ReadingInProgress'
import type { ScoredWord } from './engine/SpeechScorer'
import type { SpeechWork } from './engine/speechWorker'
import { readEngineFiles } from './engineFiles'

const setting = pipe(
  string(),
  parseJson(),
  object({ recordFilePath: string(), request: object({ refText: string() }) }),
)
const startArguments = object({ setting })

const keptRecordings = 8
/**
 * After so many empty samples the microphone counts as broken. That is five seconds: some give nothing while a child
 * still thinks.
 */
const mostEmptySamples = 80_000

type Ended = ReturnType<ReadingInProgress['finish']>

interface Reading {
  id: number
  text: string
  /** The id of the child who reads. */
  child: number
  folder: string
  /** Resolves when the worker is ready for the sound. */
  ready?: Promise<void>
  /** Releases the microphone. */
  letGo?: () => void
  /** True once the reading has ended, perhaps before the microphone was open. */
  isOver?: boolean
  /** The number of empty samples in a row from a broken microphone. */
  emptySamples: number
}

/** The app's own engine: it hears and scores in a worker, also without a network. */
export class OwnSpeechEngine implements SpeechEngineChannel {
  private readonly work = new WorkerCalls<SpeechWork>(
    () => new Worker(new URL('./engine/speechWorker.ts', import.meta.url), { type: 'module', name: 'speech' }),
  )
  private prepared?: Promise<void>
  private reading?: Reading
  private lastId = 0
  private lastRecording: Promise<string | undefined> = Promise.resolve('')
  /** True where the microphone gave nothing in a whole reading: the next one is given up sooner. */
  private gaveNothing = false
  private listener: (method: string, args: unknown) => void = () => {}

  onCall(listener: (method: string, args: unknown) => void): void {
    this.listener = listener
  }

  async invoke(method: string, args: Record<string, unknown>): Promise<unknown> {
    switch (method) {
      case 'STKouyu.InitEngine':
        return this.prepare().catch(error => this.tellUnprepared(error))
      case 'STKouyu.Start': {
        const { recordFilePath, request } = parse(startArguments, args).setting
        const { userId: child } = AppState.instance
        return this.start({ id: ++this.lastId, text: request.refText, child, folder: recordFilePath, emptySamples: 0 })
      }
      case 'STKouyu.Stop':
        return this.stop()
      case 'STKouyu.GetLastRecordPath':
        return this.lastRecording
      default:
        throw new Error(`the speech engine knows no ${method}`)
    }
  }

  private tell(method: string, result?: unknown): void {
    this.listener(method, result === undefined ? {} : { result: JSON.stringify(result) })
  }

  /** Loads the engine. After a failure it is loaded again with the next reading. */
  private prepare(): Promise<void> {
    this.prepared ??= this.load().catch(error => {
      this.prepared = undefined
      throw error
    })
    return this.prepared
  }

  private async load(): Promise<void> {
    this.tell('onStartInitEngine')
    const { model, lexicon } = await readEngineFiles()
    await this.work.ask('prepare', model, lexicon)
    this.tell('onInitEngineSuccess')
  }

  /**
   * Begins a reading. Called again for the same one when its microphone was pulled out: it goes on where it was, with
   * the one that is there.
   */
  private async start(reading: Reading): Promise<void> {
    this.reading?.letGo?.()
    this.reading = reading
    reading.ready ??= this.prepare().then(() => this.work.ask('begin', reading.id, reading.text))
    const { ready } = reading
    ready.catch(error => this.fail(reading, error))
    try {
      const letGo = await microphone.listen({
        // The samples are kept while the engine still gets ready, so that nothing is lost.
        hear: (samples, isOn) => {
          reading.emptySamples = isOn ? 0 : reading.emptySamples + samples.length
          if (this.gaveNothing && reading.emptySamples > mostEmptySamples) this.refuse(reading, 'still nothing')
          ready.then(() => this.hear(reading, samples)).catch(error => this.fail(reading, error))
        },
        lose: () => {
          if (this.isHearing(reading)) void this.start(reading)
        },
      })
      if (this.reading !== reading) return letGo()
      if (reading.isOver) letGo()
      else reading.letGo = letGo
      this.tell('onStart')
    } catch (error) {
      this.refuse(reading, `${error}`)
    }
  }

  private async hear(reading: Reading, samples: Float32Array): Promise<void> {
    const progress = await this.work.ask('hear', reading.id, samples)
    if (!progress || !this.isHearing(reading)) return
    const { loudness, active, words } = progress
    this.tell('onRecording', { vad_status: active ? 2 : 1, sound_intensity: loudness })
    if (words && this.isHearing(reading)) this.tell('onScore', { eof: '0', result: { words: words.map(wordResult) } })
  }

  private isHearing(reading: Reading): boolean {
    return this.reading === reading && reading.letGo !== undefined
  }

  private async stop(): Promise<void> {
    const { reading } = this
    if (!reading) return
    reading.isOver = true
    reading.letGo?.()
    reading.letGo = undefined
    this.tell('onRecordEnd')
    try {
      await reading.ready
      const ended = await this.work.ask('finish', reading.id)
      if (!ended || this.reading !== reading) return
      this.gaveNothing = reading.emptySamples > 0
      if (this.gaveNothing) this.refuse(reading, 'the microphone gave nothing')
      else this.tellScore(reading, ended)
    } catch (error) {
      this.fail(reading, error)
    }
  }

  private tellScore({ child, folder }: Reading, { speech, recording }: Ended): void {
    this.reading = undefined
    // The recording isn't stored where the child has signed out meanwhile.
    const isHere = child === AppState.instance.userId
    this.lastRecording = isHere ? keep(recording, folder).catch(logFailure) : Promise.resolve('')
    const { score, pronunciation, integrity, fluency, rhythm, words } = speech
    const overall = Math.round(10 * score)
    const result = { overall, pronunciation, integrity, fluency, rhythm, words: words.map(wordResult) }
    this.tell('onScore', { eof: '1', result })
  }

  private refuse(reading: Reading, reason: string): void {
    if (this.reading !== reading) return
    this.reading = undefined
    reading.letGo?.()
    this.tell('onStartRecordFail', reason)
  }

  private fail(reading: Reading, error: unknown): void {
    if (this.reading !== reading) return
    this.reading = undefined
    reading.letGo?.()
    this.prepared = undefined
    this.tellUnprepared(error)
  }

  /** Tells the parent where the engine's files couldn't be fetched. Every other error is reported to the team. */
  private tellUnprepared(error: unknown): void {
    const isUnreached = error instanceof Error && error.name === 'NetworkError'
    if (isUnreached) logFailure(error)
    else reportUncaught(error)
    this.tell('onInitEngineFailed', isUnreached ? 'network' : undefined)
  }
}

const wordResult = ({ text, score }: ScoredWord) => ({ word: text, scores: { overall: Math.round(10 * score) } })

/** Stores a recording among the last few: whoever needs it for longer copies it. */
async function keep(recording: Blob, folder: string): Promise<string> {
  const names = [...(await files.namesIn(folder))].sort()
  // The newest has the highest name, also where the tablet's clock was set back meanwhile.
  const latest = Number.parseInt(names.at(-1) ?? '', 10) || 0
  const path = `${folder}/${Math.max(clock.now(), latest + 1)}.mp3`
  await files.write(path, recording)
  for (const name of names.slice(0, 1 - keptRecordings)) await files.remove(`${folder}/${name}`)
  return path
}
