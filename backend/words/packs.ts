import { type Album, albums, type Word, type WordPack, wordsOf } from '../content'
import type { Account, KnownWord } from '../model/account'
import { knownWord } from './answers'

export interface Known {
  word: Word
  known: KnownWord
}

/** The words of a pack or course, with what the child knows of each. */
export const wordsFor = (child: Account, source: { wordIds: string[] }): Known[] =>
  wordsOf(source).map(word => ({ word, known: knownWord(child, word.id) }))

export const isLearnt = ({ known }: Known): boolean => known.status === 2

export function packById(id: number | undefined): { pack: WordPack; album: Album } | undefined {
  const album = albums.find(({ packs }) => packs.some(pack => pack.id === id))
  const pack = album?.packs.find(pack => pack.id === id)
  return album && pack && { album, pack }
}

/**
 * A pack opens once every word before it was right; a word that slips away later closes nothing.
 */
export function isOpen(child: Account, { packs }: Album, pack: WordPack): boolean {
  const before = packs.slice(0, packs.indexOf(pack))
  return before.every(({ wordIds }) => wordIds.every(id => knownWord(child, id).right > 0))
}

/** A pack as lists and homes show it. `covers` is the folder of its picture. */
export function packRecord(child: Account, album: Album, pack: WordPack, covers: string) {
  return {
    packTemplateId: pack.id,
    albumId: album.id,
    albumTitle: album.title,
    title: pack.title,
    description: pack.description,
    coverImageUrl: `${covers}pack-${pack.id}.webp`,
    wordCount: pack.wordIds.length,
    learnedCount: wordsFor(child, pack).filter(isLearnt).length,
    lockStatus: isOpen(child, album, pack) ? 'UNLOCK' : 'LOCKED',
  }
}
