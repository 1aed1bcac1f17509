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
  const words = new_vocab.flatMap((text, index) => {
    const image = images[index]
    return index < images.length ? { text, image: image ? cardPath(image) : undefined } : []
  })
  const sentence = config.sentence_dialog?.sentence
  return {
    title: config.title_en ?? '',
    cover: courseCoverPath(level, name),
    items: [...words, ...(sentence ? [{ text: sentence }] : [])],
  }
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

const wrongWords = /<WrongWords>/

/** The teacher speaks of one weak word or of several, and says them once more. */
export function reportItems(items: readonly ScriptItem[], weak: readonly string[]): ScriptItem[] {
  const words = [...new Set(weak)].filter(point => !point.includes(' '))
  return items.flatMap((item): ScriptItem[] => {
    if (item.type !== 'dialogue') return [item]
    const text = words.length > 1 && item.text2 ? item.text2 : item.text
    const again = wrongWords.test(text ?? '') ? words : []
    return [
      { ...item, text },
      ...again.map(word => ({ type: 'dialogue' as const, character: item.character, text: word })),
    ]
  })
}
