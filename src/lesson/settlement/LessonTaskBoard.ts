import { cardPath, courseCoverPath } from '@/core/resources/courseAssets'
import type { LessonConfig } from '@/core/script/lessonConfig'
import type { ScriptItem } from '@/core/script/scriptItems'

export interface TaskBoardItem {
  text: string
  /** The picture of a word's card. */
  image?: string
  /** Whether the child knows the word or sentence; undefined before the lesson. */
  learnt?: boolean
}

/** The board with the lesson's task: some words and one sentence to learn. */
export interface LessonTaskBoard {
  title: string
  cover: string
  items: TaskBoardItem[]
}

export function buildTaskBoard(config: LessonConfig, level: string, name: string): LessonTaskBoard {
  const { new_vocab = [], images = [] } = config.vocab_dialog ?? {}
  const wordsWithCards = new_vocab.slice(0, images.length)
  const items: TaskBoardItem[] = wordsWithCards.map((text, index) => {
    const image = images[index]
    return { text, image: image ? cardPath(image) : undefined }
  })
  const sentence = config.sentence_dialog?.sentence
  if (sentence) items.push({ text: sentence })
  return { title: config.title_en ?? '', cover: courseCoverPath(level, name), items }
}

export function markLearnt(board: LessonTaskBoard, weak: readonly string[]): LessonTaskBoard {
  return { ...board, items: board.items.map(item => ({ ...item, learnt: !isWeakWord(weak, item.text) })) }
}

/** True where the child got this word or sentence wrong. Words have to be the same; of sentences, one may hold the other. */
export function isWeakWord(weak: readonly string[], text: string): boolean {
  const asked = plain(text)
  return weak.map(plain).some(point => {
    if (!asked.includes(' ') || !point.includes(' ')) return asked === point
    return asked.includes(point) || point.includes(asked)
  })
}

const plain = (text: string) =>
  text
    .replaceAll(/[,.?!~]/g, '')
    .toLowerCase()
    .trim()

/** The teacher speaks of one weak word or of several, and says them once more. */
export function reportItems(items: readonly ScriptItem[], weak: readonly string[]): ScriptItem[] {
  const words = [...new Set(weak)].filter(point => !point.includes(' '))
  const report: ScriptItem[] = []
  for (const item of items) {
    if (item.type !== 'dialogue') {
      report.push(item)
      continue
    }
    const text = words.length > 1 && item.text2 ? item.text2 : item.text
    report.push({ ...item, text })
    if (!text?.includes('<WrongWords>')) continue
    for (const word of words) report.push({ type: 'dialogue', character: item.character, text: word })
  }
  return report
}
