import {
  type CourseAssets,
  queueWordAndSentenceSounds,
  registerCardImage,
  registerDialogueSound,
} from '@/core/resources/courseAssets'
import { splitIntoWords, wordToFileStem } from '@/core/texts'
import { roleConfig } from './roleTable'

type Item = Record<string, unknown>

export interface ScriptSource {
  /** Stands before every "courses/…". */
  base: string
  level: string
  name: string
  /** Says what has no speaker of its own. */
  speaker: string
}

const placeholder = /<[pP]layer>/g

/** Names every picture, voice and figure that a script needs, however deep its items lie in each other. */
export class ScriptAssets {
  readonly assets: CourseAssets = new Map()
  /** Who says the child's name. */
  readonly namers = new Set<string>()
  private tasks = 0

  constructor(private readonly source: ScriptSource) {}

  async collect(items: unknown): Promise<void> {
    for (const item of Array.isArray(items) ? items : []) if (isItem(item)) await this.collectItem(item)
  }

  add(key: string, address: string): void {
    if (!this.assets.has(key)) this.assets.set(key, address)
  }

  async addRole(name: string): Promise<void> {
    const { resdir } = await roleConfig(name)
    for (const ending of ['png', 'json', 'atlas'])
      this.add(`${resdir}-${ending}`, `${this.source.base}courses/roles/${resdir}/${resdir}.${ending}`)
  }

  addPicture(name: unknown): void {
    if (typeof name === 'string') registerCardImage(name, this.assets, this.source.base)
  }

  /** A line that holds the child's name is spoken in pieces. */
  addLine(speaker: string, line: unknown): void {
    if (typeof line !== 'string') return
    for (const piece of splitIntoWords(line, placeholder))
      registerDialogueSound(speaker, piece, this.assets, this.source.base)
    if (line.search(placeholder) >= 0) this.namers.add(speaker)
  }

  private async collectItem(item: Item): Promise<void> {
    const { base, level, name, speaker } = this.source
    if (typeof item.character === 'string') {
      const role = item.character.toLowerCase()
      await this.addRole(role)
      this.addLine(role, item.text)
      this.addLine(role, item.text2)
      this.addPicture(item.image)
    }
    if ('skill_type' in item && typeof item.assess_text === 'string') {
      const key = `${speaker}_${wordToFileStem(item.assess_text)}`
      this.add(key, `${base}courses/sounds/dialogues/${key}.mp3`)
    }
    if (isItem(item.wordMetadata)) this.collectWord(item.wordMetadata)
    if ('question_type_id' in item) this.addLine(speaker, item.text)
    for (const picture of listOf(item.images)) this.addPicture(picture)
    switch (item.type) {
      case 'scene':
        this.add(`scene-${item.name}`, `${base}courses/scenes/${item.name}.webp`.toLowerCase())
        break
      case 'task':
        this.tasks++
        this.add(`task-${this.tasks}`, `${base}courses/scenes/task_${level}_${name}_${this.tasks}.webp`)
        break
      case 'game':
        for (const game of listOf(item.game_sequence)) queueWordAndSentenceSounds(game, this.assets, base)
        break
      case 'word_lw':
        for (const word of listOf(item.words))
          if (isItem(word)) {
            this.addLine(speaker, word.voice)
            this.addPicture(word.image || word.word)
          }
        break
      case 'assess_list':
        for (const entry of listOf(item.content))
          if (isItem(entry))
            for (const text of listOf(entry.texts)) this.addLine(`${entry.character ?? 'moq'}`.toLowerCase(), text)
    }
    if (isItem(item.answer_analysis)) {
      const { character, text, image } = item.answer_analysis
      this.addLine(`${character ?? speaker}`.toLowerCase(), text)
      this.addPicture(image)
    }
    for (const answers of listOf(item.feedback)) await this.collect(answers)
    await this.collect(item.scripts)
  }

  private collectWord({ basic_info, examples }: Item): void {
    const { speaker } = this.source
    if (!isItem(basic_info)) return
    this.addLine(speaker, basic_info.word)
    this.addPicture(basic_info.image)
    if (!isItem(examples)) return
    for (const kind of ['complex', 'dialogue', 'basic'])
      for (const example of [examples[kind]].flat())
        if (isItem(example)) {
          this.addPicture(example.image)
          this.addLine(speaker, example.en)
        }
  }
}

function isItem(value: unknown): value is Item {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

function listOf(value: unknown): unknown[] {
  return Array.isArray(value) ? value : []
}
