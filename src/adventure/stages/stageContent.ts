import { ResourceCache } from '@/core/resources/ResourceCache'
import { resolveLessonResourcePath } from '@/core/resources/resolveLessonResourcePath'
import { stripTildeSuffix } from '@/core/texts'
import type { ContentEntry } from '../cards/cardEvents'
import type { StagePage } from './ClassicStageHost'

/** The word or key that a page names, and where its pictures lie. */
export interface StageContent {
  word: string
  entries: readonly ContentEntry[]
}

const withPictures = ['pic', 'gif', 'video', 'card', 'assess', 'img', 'select', 'click', 'scratch', 'click_pic']
const withWords = ['title', 'assess_txt']

/** An ending of letters and digits: the full stop of a sentence isn't one. */
const fileEnding = /\.\w+$/

/** Finds what a page is about. Nothing where it lacks that. */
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

/** "tiger;;monkey ;tiger" names two things. */
export const namesIn = (res: string): string[] => [...new Set(res.split(';').map(name => name.trim()))].filter(Boolean)

/**
 * The entries that can be shown. A film says by itself what is wrong with it; and a card without its picture is no
 * question. Where all cards are tapped one after the other, such a card shows its word.
 */
async function thoseToShow(type: string, entries: ContentEntry[]): Promise<ContentEntry[] | undefined> {
  const pictures = type === 'video' ? [] : type === 'true_false' ? entries.slice(0, 1) : entries
  const files = await Promise.all(pictures.map(({ path }) => ResourceCache.instance.fetchFile(path)))
  if (type === 'click') return entries.map((entry, place) => (files[place] ? entry : { ...entry, path: '' }))
  return files.every(file => file) ? entries : undefined
}
