import { ResourceCache } from '@/core/resources/ResourceCache'
import { resolveLessonResourcePath } from '@/core/resources/resolveLessonResourcePath'
import { stripTildeSuffix } from '@/core/texts'
import type { ContentEntry } from '../cards/cardEvents'
import type { StagePage } from './ClassicStageHost'

/** The content of a page: the word or key that it names, and the paths of its pictures. */
export interface StageContent {
  word: string
  entries: readonly ContentEntry[]
}

const withPictures = ['pic', 'gif', 'video', 'card', 'assess', 'img', 'select', 'click', 'scratch', 'click_pic']
const withWords = ['title', 'assess_txt']

/** Matches a file's ending, and not the full stop of a sentence. */
const fileEnding = /\.\w+$/

/** Finds the content of a page; undefined where a part of it is missing. */
export async function stageContentOf({ type, res, lessonId }: StagePage): Promise<StageContent | undefined> {
  const word = stripTildeSuffix(res.trim().replace(fileEnding, ''))
  if (withWords.includes(type)) return word ? { word, entries: [] } : undefined
  if (!withPictures.includes(type) && type !== 'true_false') return { word, entries: [] }
  const names = namesIn(res)
  // Without "true" or "false", neither button would be right.
  if (type === 'true_false' && !/^(true|false)$/i.test(names[1] ?? '')) return undefined
  const named = await Promise.all(
    names.map(async name => ({ name, path: await resolveLessonResourcePath(lessonId ?? 0, name, type) })),
  )
  const entries = await thoseToShow(type, named)
  const needed = type === 'click_pic' || type === 'true_false' ? 2 : 1
  return entries && entries.length >= needed ? { word, entries } : undefined
}

/** The names in a page's "res", each once: "tiger;;monkey ;tiger" has two. */
export const namesIn = (res: string): string[] => [...new Set(res.split(';').map(name => name.trim()))].filter(Boolean)

/**
 * Gives the entries that can be shown; undefined where a picture is missing, since nobody could answer the question.
 * Where all cards are tapped one after the other, a card without its picture shows its word.
 */
async function thoseToShow(type: string, entries: ContentEntry[]): Promise<ContentEntry[] | undefined> {
  // Films report their own failures.
  if (type === 'video') return entries
  const pictures = type === 'true_false' ? entries.slice(0, 1) : entries
  const files = await Promise.all(pictures.map(({ path }) => ResourceCache.instance.fetchFile(path)))
  if (type === 'click') return entries.map((entry, index) => (files[index] ? entry : { ...entry, path: '' }))
  return files.every(file => file) ? entries : undefined
}
