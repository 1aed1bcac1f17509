/*
 * Drives the mascot on the island: where he stands, how long he runs, which clip he plays and what
 * he says. Position, direction and run time are observable, while looks, the timer and the
 * counters are kept out of MobX. Running and speaking can overlap: `isSpeaking` keeps run and idle
 * clips from replacing a speech, and a counter lets a waiting speech notice that a newer one has
 * begun.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { notices } from '@/core/notices'
import { mapMascot } from '@/media/animation'
import { OneVoice } from '@/media/sound/OneVoice'
import { debugLog } from '@/platform/log'
import { somethingMoves } from '@/platform/moving'

const onFoot = {
  move: 'run',
  idle: 'stand',
  cheer: 'jump',
  praise: 'speak_happy1',
  encourage: 'speak2',
  explain: 'speak1',
  wait: 'speak1',
}
const onBroom = {
  move: 'run_broom',
  idle: 'stand_broom',
  cheer: 'nod_broom',
  praise: 'speak_happy_broom1',
  encourage: 'speak_broom1',
  explain: 'speak_broom1',
  wait: 'speak_broom1',
}

/** What Moq wears in each world, and how he moves there. */
const looks = [
  { skin: 'moq', ...onFoot },
  { skin: 'moq', ...onFoot },
  { skin: 'moq_wicth', ...onFoot },
  { skin: 'moq_wicth', ...onBroom },
  { skin: 'moq_pirate', ...onFoot },
] as const

const voices = {
  praise: { sound: 'music/story_finish.mp3', words: '小朋友，你真是太棒了！' },
  encourage: { sound: 'music/story_unfinish.mp3', words: '加油，还差一点就完成冒险了！' },
  explain: { sound: 'music/unlock.mp3', words: '完成前面的冒险，才能开启哦！' },
  wait: { sound: 'music/jim0006.mp3', words: '大冒险还没有开始呢。' },
}

const quickestMs = 500
const slowestMs = 3000

/** Moq on the island: he runs along with the child, and praises, encourages and explains. */
export class CourseMapAvatar {
  /** Where Moq stands along the path. */
  x = 0
  looksBack = false
  /** How long Moq runs to `x`, in milliseconds. */
  runMs = 0
  readonly player = mapMascot()
  private look: (typeof looks)[number] = looks[0]
  private readonly voice = new OneVoice()
  /**
   * The number of the latest speech. Raising it makes a `playReaction` that is still waiting
   * return at its next check, without touching `isSpeaking`, which by then belongs to whoever
   * raised it.
   */
  private speeches = 0
  private isSpeaking = false
  private arrival?: ReturnType<typeof setTimeout>

  constructor() {
    makeAutoObservable<this, 'look' | 'voice' | 'speeches' | 'isSpeaking' | 'arrival'>(
      this,
      { player: observableRef, look: false, voice: false, speeches: false, isSpeaking: false, arrival: false },
      { autoBind: true },
    )
  }

  setLevel(level: number): void {
    // Levels count from 1: level 4 takes `looks[3]`, the one with the broom clips. A level outside
    // the table gets the first look.
    this.look = looks[level - 1] ?? looks[0]
    debugLog(`_toggleSkin ::: ${this.look.skin}`)
    this.player.wear(this.look.skin)
    this.playIdle()
  }

  standAt(x: number): void {
    this.x = x
    this.runMs = 0
    this.playIdle()
  }

  runTo(x: number): void {
    if (x === this.x) return
    // One millisecond for each unit of distance, held between the two limits: 200 units take 500
    // ms, 1200 take 1200 ms and 5000 take 3000 ms. This and the direction need the old `x`, so
    // both come before it is overwritten.
    this.runMs = Math.min(slowestMs, Math.max(quickestMs, Math.abs(x - this.x)))
    this.looksBack = x < this.x
    this.x = x
    somethingMoves(this.runMs)
    clearTimeout(this.arrival)
    // Each run replaces the pending arrival, so an earlier one can't end a later run halfway.
    // `playIdle` can be passed bare because of `autoBind`.
    this.arrival = setTimeout(this.playIdle, this.runMs)
    if (!this.isSpeaking) void this.player.play(this.look.move, true)
  }

  /** Lets Moq say something; a later speech cuts this one off. Done when he has said it, or something else. */
  async playReaction(what: keyof typeof voices, toast?: string): Promise<void> {
    const speech = ++this.speeches
    if (toast) notices.toast(toast)
    this.isSpeaking = true
    this.looksBack = false
    const { player, look } = this
    if (what === 'praise') await player.play(look.cheer)
    if (speech !== this.speeches) return
    await player.play(`${look[what]}_1`)
    if (speech !== this.speeches) return
    // Loops and isn't awaited, so the middle clip lasts as long as the sound does.
    void player.play(`${look[what]}_2`, true)
    const { sound, words } = voices[what]
    debugLog(words)
    await this.voice.say(sound)
    if (speech !== this.speeches) return
    await player.play(`${look[what]}_3`)
    if (speech !== this.speeches) return
    this.isSpeaking = false
    this.playIdle()
  }

  stopSpeaking(): void {
    this.speeches++
    this.voice.stop()
    this.isSpeaking = false
    this.playIdle()
  }

  private playIdle(): void {
    clearTimeout(this.arrival)
    this.looksBack = false
    if (!this.isSpeaking) void this.player.play(this.look.idle, true)
  }

  dispose(): void {
    this.speeches++
    clearTimeout(this.arrival)
    this.voice.stop()
    this.player.dispose()
  }
}
