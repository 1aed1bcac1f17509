import { isObject } from '../net/parseJson'
import {
  type CourseAssets,
  isNameVoice,
  queueWordAndSentenceSounds,
  registerCardImage,
  registerDialogueSound,
  scenePath,
  stageThingPath,
} from '../resources/courseAssets'
import { wordToFileStem } from '../texts'
import { spokenPieces } from './childName'
import { asList } from './fields'
import { roleConfig, roleFiles } from './roleTable'

type Item = Record<string, unknown>

interface ScriptSource {
  level: string
  name: string
  /** The role that says lines without a "character". */
  speaker: string
  /** True where the script is played in a game, which has no figures. */
  isGame?: boolean
  /** The lines whose letter times come with the lesson. */
  timed?: ReadonlyMap<string, unknown>
}

/**
 * Every picture, voice and figure that a script needs, however deep its items lie in each other. It reads what the item
 * has, whatever its type: scripts of word games have items of their own.
 */
export class ScriptAssets {
  readonly assets: CourseAssets = new Map()
  /** The roles that say the child's name. */
  readonly namers = new Set<string>()
  private tasks = 0
  private lastSpeaker: string

  constructor(private readonly source: ScriptSource) {
    this.lastSpeaker = source.speaker
  }

  /** The assets that all children share: not the recordings of this child's name. */
  get shared(): CourseAssets {
    return new Map([...this.assets].filter(([, address]) => !isNameVoice(address)))
  }

  /** Collects what a list of items needs that is played by itself. */
  async collect(items: unknown): Promise<void> {
    this.lastSpeaker = this.source.speaker
    await this.collectItems(items)
  }

  private async collectItems(items: unknown): Promise<void> {
    for (const item of asList(items))
      if (isObject(item)) await this.collectItem(isObject(item.scriptsAll) ? item.scriptsAll : item)
  }

  add(key: string, address: string): void {
    if (!this.assets.has(key)) this.assets.set(key, address)
  }

  async addRole(name: string): Promise<void> {
    const { resdir } = await roleConfig(name)
    const files = await roleFiles(resdir)
    for (const ending of ['png', 'json', 'atlas']) this.add(`${resdir}-${ending}`, `${files}.${ending}`)
  }

  addPicture(name: unknown): void {
    if (typeof name === 'string') registerCardImage(name, this.assets, '')
  }

  /** A line that holds the child's name is spoken in pieces. */
  addLine(speaker: string, line: unknown): void {
    if (typeof line !== 'string') return
    for (const piece of spokenPieces(line)) {
      registerDialogueSound(speaker, piece, this.assets, '', this.source.timed?.has(line))
      if (/<player>/i.test(piece)) this.namers.add(speaker)
    }
  }

  private async collectItem(item: Item): Promise<void> {
    const { speaker } = this.source
    if (typeof item.character === 'string') {
      this.lastSpeaker = item.character.toLowerCase()
      if (!this.source.isGame) await this.addRole(this.lastSpeaker)
    }
    if (item.type === 'task_posting' || item.type === 'task_review') await this.addRole('davodi')
    // A question that names nobody is asked and explained by the script's speaker, whoever has explained the one before.
    if ('question_type_id' in item && !item.character) this.lastSpeaker = speaker
    this.addLine(this.lastSpeaker, item.text || item.voice || item.word)
    this.addLine(this.lastSpeaker, item.text2)
    this.addPicture(item.image)
    for (const picture of asList(item.images)) this.addPicture(picture)
    if ('skill_type' in item && typeof item.assess_text === 'string') {
      const key = `${speaker}_${wordToFileStem(item.assess_text)}`
      this.add(key, `courses/sounds/dialogues/${key}.mp3`)
    }
    this.collectWord(item.wordMetadata)
    this.collectByType(item)
    await this.collectItems([item.answer_analysis])
    for (const answers of asList(item.feedback)) await this.collectItems(answers)
    await this.collectItems(item.scripts)
  }

  private collectByType(item: Item): void {
    const { level, name } = this.source
    switch (item.type) {
      case 'scene':
        this.add(`scene-${item.name}`, scenePath(`${item.name}`.toLowerCase()))
        for (const thing of asList(item.things)) if (thing) this.add(`thing-${thing}`, stageThingPath(`${thing}`))
        break
      case 'task':
        this.tasks++
        this.add(`task-${this.tasks}`, scenePath(`task_${level}_${name}_${this.tasks}`))
        break
      case 'game':
        for (const game of asList(item.game_sequence)) queueWordAndSentenceSounds(game, this.assets, '')
        break
      case 'word_lw':
        for (const word of itemsOf(item.words)) {
          this.addLine(typeof item.character === 'string' ? this.lastSpeaker : 'moq', word.voice || word.word)
          this.addPicture(word.image || word.word)
        }
        break
      case 'assess_list':
        for (const { character = 'moq', texts, words } of itemsOf(item.content)) {
          for (const text of asList(texts)) this.addLine(`${character}`.toLowerCase(), text)
          for (const { image } of itemsOf(words)) this.addPicture(image)
        }
    }
  }

  private collectWord(word: unknown): void {
    if (!isObject(word) || !isObject(word.basic_info)) return
    const { speaker } = this.source
    this.addLine(speaker, word.basic_info.word)
    this.addPicture(word.basic_info.image)
    if (!isObject(word.examples)) return
    const { complex, dialogue, basic } = word.examples
    for (const example of itemsOf([complex, dialogue, basic].flat())) {
      this.addPicture(example.image)
      this.addLine(speaker, example.en)
    }
  }
}

function itemsOf(value: unknown): Item[] {
  return asList(value).filter(isObject)
}
