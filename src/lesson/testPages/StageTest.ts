import { ResourceCache } from '@/core/resources/ResourceCache'
import { ScreenState } from '@/core/screens/ScreenState'
import { prepareLessonScript, scriptPath } from '../preparation/prepareLessonScript'
import { LessonStage } from '../stage/LessonStage'

interface Item {
  type?: string
  name?: string
  character?: string
  text?: string
}

/** Without a course, somebody speaks at the river. */
const sample: Item[] = [
  { type: 'scene', name: 'river' },
  { character: 'moq', text: 'Hi, <player>! Look at the river.' },
  { character: 'lily', text: 'I can see three little ducks. Can you see them too, over there?' },
]

/** Plays a course line by line, each with a tap: the stage without the lesson around it. */
export class StageTest extends ScreenState {
  constructor(readonly course?: { level: string; name: string }) {
    super()
  }

  readonly stage = this.holding(new LessonStage())
  private items: Item[] = []
  private at = -1

  override async start(): Promise<void> {
    this.items = this.course ? await this.own(this.fetchItems(this.course)) : sample
    await this.next()
  }

  async next(): Promise<void> {
    const { stage } = this
    const item = this.items[++this.at]
    if (!item) return
    if (item.type === 'scene') {
      await stage.setBackground(`courses/scenes/${item.name}.webp`)
      await stage.transitionIn(0.5, 'At the River')
      await stage.transitionOut()
      const cast = new Set(this.items.flatMap(({ character }) => character ?? []))
      for (const [slot, name] of [...cast].slice(0, 2).entries()) void stage.putRoleOnStage(name, slot)
      return
    }
    const role = item.character && (await stage.characters.get(item.character))
    if (!role || !item.text) return
    const bubble = stage.showSpeechBubble({ text: item.text, anchor: stage.headOf(role), role: role.roleName })
    void role.speak()
    bubble.setAudioStartTime()
    await stage.clock.wait(3000)
    bubble.markFinished()
    await role.endSpeaking()
  }

  private async fetchItems({ level, name }: { level: string; name: string }): Promise<Item[]> {
    if (!(await prepareLessonScript({ level, name }))) return []
    const script = await ResourceCache.instance.loadJson(scriptPath(level, name))
    return typeof script === 'object' && script && 'scripts' in script && Array.isArray(script.scripts)
      ? script.scripts
      : []
  }
}
