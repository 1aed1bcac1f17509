import { literal } from 'valibot'
import { buildSettings } from '@/core/buildSettings'
import { notices } from '@/core/notices'
import { requestMicrophonePermission } from '@/core/permissions'
import { childFolder } from '@/core/user/childFolder'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { hostSpeechEngine, type SpeechEngineChannel } from '@/platform/speechEngine'
import { shapedOverall } from './difficulty'
import { wordsIn } from './engine/words'
import {
  answerIn,
  type EngineScore,
  type EngineWord,
  finalAnswer,
  interimAnswer,
  recordingNotice,
} from './engineAnswers'
import type { Reason } from './evaluationResult'
import { OwnSpeechEngine } from './OwnSpeechEngine'
import { speechStats } from './SpeechStats'

export interface HeardWord {
  word: string
  /** The word's score, from 0 to 10. */
  score: number
}

export interface EvaluationCallbacks {
  /** Whether the reading is judged as kindly as the parents have chosen for a beginner. */
  isBeginner?: boolean
  /** Called when the microphone is open: from now on nothing that is said is lost. */
  onOpen?(): void
  /** Called with the loudness: 0 to 100, speech lies above 20. */
  onIntensity?(intensity: number): void
  /** Called with the words read up to now. */
  onWords?(words: HeardWord[]): void
  /** Called again and again while somebody speaks. */
  onVoiceActivity?(): void
  /** Called with the path of the recording just before the result. */
  voiceFileCallback?(path: string): void
}

interface Evaluation extends EvaluationCallbacks {
  referenceText: string
  referenceWordCount: number
  resultCallback(result: string, words: HeardWord[]): void
  /** True once the engine records: reports before that are about an earlier reading. */
  begun: boolean
}

const fullTextAfterMs = 1500
/**
 * The longest time between two reports of the engine that counts as silence: after a longer one the tablet was busy,
 * and the child may have spoken.
 */
const longestGapMs = 600

const logLines: Record<string, string> = {
  onStartInitEngine: '初始化引擎',
  onInitEngineSuccess: '初始化引擎成功',
  onInitEngineFailed: '初始化引擎失败',
  onStart: '开始录音',
  onStartRecordFail: '开启录音失败：',
  onRecordEnd: '录音停止===>',
}

/** Lets an engine record and score one reading at a time, and ends the recording when the child has finished. */
export class SpeechEvaluator {
  private static only?: SpeechEvaluator

  static get instance(): SpeechEvaluator {
    SpeechEvaluator.only ??= new SpeechEvaluator()
    return SpeechEvaluator.only
  }

  /** The channel to the engine; undefined until the parent has allowed the microphone. */
  private channel?: SpeechEngineChannel
  private initialising?: Promise<boolean>
  private evaluation?: Evaluation
  private silenceSeconds = 1
  private maxRecordSeconds = 5
  private recording = false
  private recordStartMs = 0
  /** The milliseconds since the last loud sound. */
  private quietMs?: number
  private noticedMs = 0
  private failureIsTold = false

  constructor(private readonly engine = hostSpeechEngine() ?? new OwnSpeechEngine()) {}

  /** Prepares the engine. False where the parent doesn't allow the microphone; then the next reading asks again. */
  initialise(): Promise<boolean> {
    if (this.channel) return Promise.resolve(true)
    this.initialising ??= this.open().finally(() => {
      this.initialising = undefined
    })
    return this.initialising
  }

  private async open(): Promise<boolean> {
    if (!(await requestMicrophonePermission())) {
      tellRefusal()
      return false
    }
    const { engine } = this
    this.channel = engine
    engine.onCall(this.onEngineCall)
    const setting = { engineType: 'native', isVADEnabled: true }
    // Where a host offers an engine, it adds its secret to this call.
    engine
      .invoke('STKouyu.InitEngine', {
        appKey: buildSettings.speechEngineKey,
        userId: 'shengtong',
        setting,
        needPermission: true,
      })
      .catch(logStartError)
    return true
  }

  /** Sets the length of the silence that ends the next readings, and their longest time. */
  setVoiceActivityValues(silenceSeconds: number, maxRecordSeconds: number): void {
    this.silenceSeconds = silenceSeconds
    this.maxRecordSeconds = maxRecordSeconds
  }

  /** Begins a reading. One that still runs is dropped, and its result is never reported. */
  async start(
    referenceText: string,
    resultCallback: Evaluation['resultCallback'],
    callbacks: EvaluationCallbacks = {},
  ): Promise<void> {
    const words = wordsIn(referenceText)
    const evaluation: Evaluation = {
      ...callbacks,
      referenceText,
      referenceWordCount: words.length,
      resultCallback,
      begun: false,
    }
    this.evaluation = evaluation
    this.recording = false
    if (!words.length) return this.failHandle('failed')
    const allowed = await this.initialise()
    if (this.evaluation !== evaluation) return
    if (!allowed || !this.channel) return this.failHandle('refused')
    const request = { refText: words.join(' '), coreType: 'sent.eval', realtime_feedback: 1 }
    const setting = { isNeedSoundIntensity: true, audioType: 'mp3', recordFilePath: childFolder('recordings'), request }
    try {
      debugLog(`start result:${await this.channel.invoke('STKouyu.Start', { setting: JSON.stringify(setting) })}`)
    } catch (error) {
      debugLog(`start catch err:${error}`)
      if (this.evaluation === evaluation) this.failHandle('failed')
    }
  }

  /** Ends the recording; its score follows. */
  stop(): void {
    this.recording = false
    this.recordStartMs = 0
    this.quietMs = undefined
    this.channel?.invoke('STKouyu.Stop', {}).catch(logStartError)
  }

  /** Ends the recording, and drops its score. */
  drop(): void {
    this.evaluation = undefined
    this.stop()
  }

  /** Answers the reading that runs with a score of 0. */
  failHandle(reason: Reason = 'timeout'): void {
    const { evaluation } = this
    debugLog(`failHandle1: ${evaluation?.resultCallback}`)
    this.evaluation = undefined
    const result = { score: '0', err_info: reason, words: evaluation?.referenceText }
    evaluation?.resultCallback(JSON.stringify(result), [])
  }

  private readonly onEngineCall = (method: string, args: unknown): void => {
    const line = logLines[method]
    if (line) debugLog(line + (method === 'onStartRecordFail' ? JSON.stringify(args) : ''))
    if (method === 'onInitEngineSuccess') {
      this.failureIsTold = false
    } else if (method === 'onStart') {
      this.onStart()
    } else if (method === 'onRecording') {
      this.onRecording(args)
    } else if (method === 'onScore') {
      this.onScore(args)
    } else if (method === 'onInitEngineFailed' && this.evaluation) {
      const way = answerIn(literal('network'), args) ? '请检查网络' : '请再试一次'
      if (!this.failureIsTold) notices.toast(`语音评测还没有准备好，${way}！`)
      this.failureIsTold = true
      this.failHandle('failed')
    } else if (method === 'onStartRecordFail' && this.evaluation) {
      tellRefusal()
      this.failHandle('refused')
    }
  }

  private onStart(): void {
    if (!this.evaluation) return
    this.evaluation.begun = true
    this.recording = true
    this.recordStartMs = clock.elapsed()
    this.noticedMs = this.recordStartMs
    this.quietMs = undefined
    this.evaluation.onOpen?.()
  }

  private onRecording(args: unknown): void {
    const { vad_status: status = 1, sound_intensity = 0 } = answerIn(recordingNotice, args) ?? {}
    const intensity = Math.trunc(sound_intensity)
    debugLog(`vad_status:${status}, sound_intensity:${intensity}`)
    const { evaluation } = this
    if (!this.recording || !evaluation) return
    const now = clock.elapsed()
    if (this.quietMs !== undefined) this.quietMs += Math.min(now - this.noticedMs, longestGapMs)
    this.noticedMs = now
    evaluation.onIntensity?.(intensity)
    const isActive = Math.trunc(status) === 2
    if (isActive) {
      evaluation.onVoiceActivity?.()
      if ((this.quietMs === undefined && intensity <= 10) || intensity > 20) this.quietMs = 0
    }
    const isQuiet = (this.quietMs ?? 0) > this.silenceSeconds * 1000
    const isOver = now - this.recordStartMs > this.maxRecordSeconds * 1000
    if (isOver || (isQuiet && isActive)) this.stop()
  }

  private onScore(args: unknown): void {
    const { evaluation } = this
    // Reports from before the recording are about an earlier reading.
    if (!evaluation?.begun) return
    const interim = answerIn(interimAnswer, args)
    const final = answerIn(finalAnswer, args)
    if (interim) this.onInterim(evaluation, interim.result.words)
    else if (final) void this.onFinal(evaluation, final.result)
  }

  private onInterim(evaluation: Evaluation, words: EngineWord[]): void {
    evaluation.onWords?.(words.map(heard))
    const isWhole = words.length === evaluation.referenceWordCount
    if (this.recording && isWhole && clock.elapsed() - this.recordStartMs > fullTextAfterMs) this.stop()
  }

  private async onFinal(evaluation: Evaluation, score: EngineScore): Promise<void> {
    this.evaluation = undefined
    this.recording = false
    debugLog(`_recordSuccess${JSON.stringify(score)}_recordSuccess`)
    speechStats.add(score)
    const path = await this.channel?.invoke('STKouyu.GetLastRecordPath', {}).catch(logStartError)
    const voicePath = typeof path === 'string' ? path : ''
    debugLog(`wavPath:::${path}`)
    debugLog(`_mp3Path:::${voicePath}`)
    evaluation.voiceFileCallback?.(voicePath)
    debugLog('asrCallBack')
    const shaped = ((evaluation.isBeginner ? shapedOverall(score.overall) : score.overall) / 10).toFixed(1)
    evaluation.resultCallback(JSON.stringify({ score: shaped, voicePath }), score.words.map(heard))
  }
}

const tellRefusal = () => notices.toast('权限录音获取失败！')
const logStartError = (error: unknown) => debugLog(`start onError:${error}`)

const heard = ({ word, scores }: EngineWord): HeardWord => ({ word, score: scores.overall / 10 })
