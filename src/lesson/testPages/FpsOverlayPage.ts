import { dialogueSoundPath } from '@/core/resources/courseAssets'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { ScreenState } from '@/core/screens/ScreenState'
import { spokenPieces } from '@/core/script/childName'
import { prepareLessonScript, scriptPath } from '@/core/script/prepareLessonScript'
import { type LessonScript, readLessonScript } from '@/core/script/readLessonScript'
import type { AssessItem, DialogueItem, ScriptItem, SelectItem } from '@/core/script/scriptItems'
import { castOfScene } from '../stage/castOfScene'
import { LessonStage } from '../stage/LessonStage'
import { showProps } from './showProps'

/** The lesson that is played where no course is given. */
const sample: LessonScript = {
  courseTitle: 'At the River',
  items: [
    { type: 'scene', name: 'river' },
    { type: 'dialogue', character: 'moq', text: 'Hi, <player>! Look at the river.' },
    { type: 'dialogue', character: 'lily', text: 'I can see three little ducks. Can you see them too, over there?' },
  ],
}

/** Plays a course line by line, each with a tap, and then shows what games put on a stage. */
export class FpsOverlayPage extends ScreenState {
  constructor(readonly course?: { level: string; name: string }) {
    super()
  }

  readonly stage = this.holding(new LessonStage())
  private script = sample
  private at = -1
  private lastSpeaker = ''
  private busy = true

  override async start(): Promise<void> {
    if (this.course) {
      const { level, name } = this.course
      if (!(await this.own(prepareLessonScript({ level, name, signal: this.signal })))) return
      this.script = readLessonScript(await ResourceCache.instance.loadJson(scriptPath(level, name))) ?? sample
    }
    void this.stage.load(this.course?.level, this.course?.name)
    this.busy = false
    await this.next()
  }

  async next(): Promise<void> {
    if (this.busy) return
    this.busy = true
    this.at++
    const item = this.script.items[this.at]
    if (item) await this.play(item)
    else if (this.at === this.script.items.length) await showProps(this.stage)
    this.busy = false
  }

  private async play(item: ScriptItem): Promise<void> {
    const { stage, script, at } = this
    if (item.type === 'scene') {
      const cast = castOfScene(script.items, at)
      const { name: place, things } = item
      await stage.changeScene({ place, things, title: script.courseTitle, cast, first: at === 0 })
    } else if (item.type === 'dialogue' || item.type === 'assess' || item.type === 'select') {
      await this.say(item)
    }
  }

  private async say(item: DialogueItem | AssessItem | SelectItem): Promise<void> {
    const { stage } = this
    // What the child reads aloud is shown above the role that listens.
    const text = item.text ?? (item.type === 'assess' ? item.assess_text : '')
    const name = item.character ?? this.lastSpeaker
    if (!stage.characters.isRoleOnStage(name))
      await stage.characters.putRoleOnStage(name, stage.characters.find(this.lastSpeaker)?.slot ?? 1)
    this.lastSpeaker = name
    const role = await stage.characters.get(name)
    if (!role) return
    role.setActionState(item.state ?? '')
    const bubble = stage.showSpeechBubble(name, { text, meaning: item.text_zh })
    void role.speak()
    for (const piece of spokenPieces(text))
      await stage.audio.playSingleAudio(dialogueSoundPath(name, piece), { follow: second => bubble.hear(second) })
    bubble.markFinished()
    void role.endSpeaking()
  }
}
