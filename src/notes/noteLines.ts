import {
  array,
  type GenericSchema,
  looseObject,
  nullish,
  number,
  parse,
  pipe,
  safeParse,
  string,
  transform,
  union,
} from 'valibot'
import { optionalText } from '@/core/net/fields'
import { largeMedalPath, rankName } from '@/ui/results/medals'
import type { DayNotes } from './notesApi'

interface NoteWord {
  word: string
  icon: string
}

export type NoteLine =
  | { kind: 'date' | 'heading' | 'nothing'; text: string }
  | { kind: 'done'; icon: string; text: string }
  | { kind: 'words'; words: NoteWord[] }
  | { kind: 'pack'; text: string; learnt: number; part: number }

const folder = '/assets/x/images/studyNotes/'
const sentenceMark = `${folder}icon-dot.png`
const nothingYet = '学习的足迹还没留下，快和小团獭一起开始探索吧！'

/** What the notes say of a day, from top to bottom. What can't be read is left out. */
export function linesOf({ date, data }: DayNotes): NoteLine[] {
  const values = (key: string) => read(data[key], items)?.items ?? []
  /** The parts of a value with commas; nothing where some are missing. */
  const parts = (key: string, least: number) =>
    values(key)
      .map(value => value.split(','))
      .filter(found => found.length >= least)
  const each = (key: string, icon: string, tell: (value: string) => string) =>
    values(key).map(value => done(`${folder}${icon}.png`, tell(value)))
  const once = (key: string, text: string) => (key in data ? [done(`${folder}icon-3.png`, text)] : [])
  const words = (key: string, heading: string) => {
    const found = read(data[key], wordList)?.words ?? []
    const rows = Array.from({ length: Math.ceil(found.length / 3) }, (_, row) => found.slice(3 * row, 3 * row + 3))
    return rows.length ? [line('heading', heading), ...rows.map(row => ({ kind: 'words' as const, words: row }))] : []
  }
  const sentences = (key: string, heading: string) => {
    const found = read(data[key], sentenceList)?.sentences ?? []
    return found.length ? [line('heading', heading), ...found.map(text => done(sentenceMark, text))] : []
  }
  return [
    line('date', date),
    ...each('task_continuous_learning', 'icon-1', days => `接受${days}天连学挑战，坚持就是胜利！`),
    ...each('task_obtain_gems', 'icon-2', gems => `获得了${gems}宝石连学奖励，明天继续加油！`),
    ...each('task_core_new_course', 'icon-3', title => `完成了新任务：${title}`),
    ...once('task_unit_review', '完成了复习任务'),
    ...once('task_unit_test', '完成了测试任务'),
    ...words('word_new_learn', '学习了新单词：'),
    ...sentences('sentence_new_learn', '学习了新句型：'),
    ...each('task_core_review_course', 'icon-3', title => `复习了${title}任务!`),
    ...each('task_core_correction', 'icon-3', title => `完成了${title}纠错任务!`),
    ...words('word_review', '复习了单词：'),
    ...sentences('sentence_review', '复习了句型：'),
    ...parts('task_beat_words_review', 2).map(([left, reviewed]) =>
      done(`${folder}icon-4.png`, `进行了单词复习，今天共计复习单词${reviewed}个，当前剩余${left}个`),
    ),
    ...parts('task_beat_words', 3).flatMap(([name, total, learnt]) => packLine(name, Number(total), Number(learnt))),
    ...parts('task_jctb_learning', 2).map(([part, ...kinds]) =>
      done(`${folder}icon-5.png`, `完成了教材同步${part}的${kinds.map(kind => textbookKinds[kind] ?? '').join('')}`),
    ),
    ...parts('task_week_rank', 2).map(([rank, rise]) =>
      done(`${folder}icon-6.png`, `我最近排行榜名次${rank}名，提升了${rise}名，Yeah，继续加 油！`),
    ),
    ...parts('task_level_up', 2).map(([level, given]) => {
      const name = parse(rankName, given)
      return done(largeMedalPath(name), `哈哈，升级啦，我现在是第${level}级${name}了，庆祝一下！`)
    }),
  ]
}

const textbookKinds: Record<string, string> = {
  course_listen: '课文熏听',
  word_game: '单词练习',
  follow_read: '课文跟读',
  word_dictation: '单词听写',
  word_learning: '单词学习',
  scenario_dialogue: '动画配音',
  ai_dialogue: 'AI对话',
}

const line = (kind: 'date' | 'heading' | 'nothing', text: string): NoteLine => ({ kind, text })
const done = (icon: string, text: string): NoteLine => ({ kind: 'done', icon, text })

function packLine(name = '', total: number, learnt: number): NoteLine[] {
  if (!(total > 0 && learnt >= 0)) return []
  return [{ kind: 'pack', text: `学习单词包:${name}(共${total}个单词)`, learnt, part: Math.min(1, learnt / total) }]
}

interface Day {
  month: number
  day: number
}

export const hasNotes = ({ data }: DayNotes): boolean => Object.keys(data).length > 0

/** Whether notes are of this day. However the server writes its dates, they end with the month and the day. */
export function isOn({ month, day }: Day, { date }: DayNotes): boolean {
  const numbers = date.match(/\d+/g) ?? []
  return Number(numbers.at(-2)) === month && Number(numbers.at(-1)) === day
}

/** The page of today, as long as nothing was learnt: it invites the child to begin. */
export const emptyDay = ({ month, day }: Day): NoteLine[] => [
  line('date', `${month}月${day}日`),
  line('nothing', nothingYet),
]

const text = pipe(union([string(), number()]), transform(String))
const items = looseObject({
  items: pipe(
    array(looseObject({ taskValue: nullish(text, '') })),
    transform(list => list.map(({ taskValue }) => taskValue).filter(Boolean)),
  ),
})
const wordList = looseObject({
  words: pipe(
    array(looseObject({ word: string(), icon: optionalText })),
    transform(list => list.map(({ word, icon }) => ({ word, icon: icon ?? word }))),
  ),
})
const sentenceList = looseObject({ sentences: array(string()) })

function read<Output>(value: unknown, schema: GenericSchema<unknown, Output>): Output | undefined {
  const found = safeParse(schema, value)
  return found.success ? found.output : undefined
}

const pageHeight = 980
const gap = 22

/** Whether a line must stay below its heading, as words and sentences that were learnt do. */
export const belongsAbove = (line: NoteLine): boolean =>
  line.kind === 'words' || (line.kind === 'done' && line.icon === sentenceMark)

/**
 * Puts lines of these heights on pages. A line that would reach a page's end begins the next one, and takes along what
 * belongs to it. The first line is the date: it stands on every page, so that nobody takes the second one for another
 * day. So does the heading of what no page can hold.
 */
export function pagesOf(heights: readonly number[], isBelow: readonly boolean[] = []): number[][] {
  const heightOf = (lines: readonly number[]) => lines.reduce((sum, line) => sum + (heights[line] ?? 0) + gap, 0)
  const room = pageHeight + gap
  /** The line, and where it is a heading all that stands below it. */
  const withLinesBelow = (index: number) => {
    const lines = [index]
    if (isBelow[index]) return lines
    for (let next = index + 1; isBelow[next]; next++) lines.push(next)
    return lines
  }
  const pages: number[][] = []
  let heading = 0
  for (const index of heights.keys()) {
    if (!isBelow[index]) heading = index
    const together = withLinesBelow(index)
    const needed = heightOf([0, ...together]) < room ? together : together.slice(0, 2)
    const page = pages.at(-1)
    if (page && heightOf([...page, ...needed]) < room) page.push(index)
    else pages.push(page ? [...new Set([0, heading, index])] : [index])
  }
  return pages
}
