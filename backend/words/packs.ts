import { type Album, albums, courses, difficultyLevelsOf, levels, type Word, type WordPack, wordsOf } from '../content'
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

/** The id of the pack with a level's words, which is in no album. */
export const levelPackId = (level: number): number => 9000 + level

const levelPacks = levels.map(({ id, title, titleZh }): WordPack => {
  const own = courses.filter(({ level }) => level === id)
  const wordIds = own.flatMap(course => course.wordIds)
  const { scene = 'river', picture } = own.at(-1) ?? {}
  return {
    id: levelPackId(id),
    title: `Level ${id}`,
    description: `${titleZh} ${title}`,
    scene,
    picture: picture ?? 'trophy',
    wordIds,
    difficultyLevels: difficultyLevelsOf(wordsOf({ wordIds })),
  }
})

export const pickedPackId = 8000

/** The pack of words that the child has picked in its lessons: every child has it, with words of its own. */
function pickedPack(child?: Account): WordPack {
  const wordIds = child?.pickedWords ?? []
  return {
    id: pickedPackId,
    title: '我选的单词',
    description: '在课程里选出的单词',
    scene: 'market',
    picture: 'drum',
    wordIds,
    difficultyLevels: difficultyLevelsOf(wordsOf({ wordIds })),
  }
}

export interface FoundPack {
  pack: WordPack
  album?: Album
}

export function packById(id: number | undefined, child?: Account): FoundPack | undefined {
  const album = albums.find(({ packs }) => packs.some(pack => pack.id === id))
  const pack = [...(album?.packs ?? []), ...levelPacks, pickedPack(child)].find(pack => pack.id === id)
  return pack && { album, pack }
}

/**
 * True where a pack is open: every word of the packs before it was right once, and a word that is forgotten later
 * closes nothing. A pack that somebody gave to the child is always open.
 */
export function isOpen(child: Account, { album, pack }: FoundPack): boolean {
  if (child.presents.some(({ type, id, accepted }) => accepted && type === 'pack' && id === pack.id)) return true
  const before = album?.packs.slice(0, album.packs.indexOf(pack)) ?? []
  return before.every(({ wordIds }) => wordIds.every(id => knownWord(child, id).right > 0))
}

/** A pack as lists and homes show it. `covers` is the folder of the pictures. */
export function packRecord(child: Account, found: FoundPack, covers: string) {
  const { pack, album } = found
  return {
    packTemplateId: pack.id,
    albumId: album?.id,
    albumTitle: album?.title,
    title: pack.title,
    description: pack.description,
    coverImageUrl: `${covers}pack-${pack.id}.webp`,
    wordCount: pack.wordIds.length,
    learnedCount: wordsFor(child, pack).filter(isLearnt).length,
    lockStatus: isOpen(child, found) ? 'UNLOCK' : 'LOCKED',
  }
}
