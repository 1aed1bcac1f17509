import { MissingFileError } from '@/core/net/fetchContent'
import { type BatchOptions, cacheCourseAssets, cardPath, dialogueSoundPath } from '@/core/resources/courseAssets'
import { logFailure } from '@/platform/errors'
import { gameSpeaker } from '@/words'
import { askingOf, type GameItem } from './gameItems'

/** The recordings that the partner doesn't have. */
const unspoken = new Set<string>()

/** The recording of a text: the partner's, or the usual voice's where the partner has none. */
export function voiceOf(text: string): string {
  const own = dialogueSoundPath(gameSpeaker(), text)
  return unspoken.has(own) ? dialogueSoundPath('moq', text) : own
}

/** The pictures and voices of a game's items, which are loaded while the child plays. */
export class ItemFiles {
  private readonly coming = new Map<GameItem, Promise<void>>()
  private isOver = false

  /** Loads the files of an item; those that no host has are left out. Fails without a network. */
  load(item: GameItem): Promise<void> {
    const coming = this.coming.get(item) ?? fetchFilesOf(item)
    this.coming.set(item, coming)
    coming.catch(() => this.coming.delete(item))
    return coming
  }

  /**
   * Loads the files of all items in the order in which they are played. What fails now is asked for again when it is
   * needed.
   */
  async preload(items: readonly GameItem[]): Promise<void> {
    for (const item of [...items]) {
      if (this.isOver) return
      await this.load(item).catch(logFailure)
    }
  }

  /** Stops the preloading, so that the next page has the whole connection. */
  dispose(): void {
    this.isOver = true
  }
}

async function fetchFilesOf(item: GameItem): Promise<void> {
  const { spokenTexts, pictures } = partsOf(item)
  await Promise.all([...spokenTexts.filter(Boolean).map(fetchVoice), fetchAll(pictures.filter(Boolean).map(cardPath))])
}

async function fetchVoice(text: string): Promise<void> {
  const voice = voiceOf(text)
  await fetchAll([voice], {
    onError: error => {
      if (error instanceof MissingFileError) unspoken.add(voice)
    },
  })
  if (voiceOf(text) !== voice) await fetchAll([voiceOf(text)])
}

async function fetchAll(files: readonly string[], options?: BatchOptions): Promise<void> {
  const unreached = await cacheCourseAssets(new Map(files.map(file => [file, file])), options)
  if (unreached.size) throw new Error(`no way to ${[...unreached.keys()]}`)
}

function partsOf(item: GameItem): { spokenTexts: string[]; pictures: string[] } {
  if (item.type === 'check') return { spokenTexts: [], pictures: [item.image] }
  if (item.type === 'flow')
    return { spokenTexts: item.examples.map(({ en }) => en), pictures: item.examples.map(({ image }) => image) }
  const { spoken, picture, above } = askingOf(item.question)
  const { text = '', image = '' } = item.question.answer_analysis ?? {}
  return { spokenTexts: [spoken, text], pictures: [picture, above, image] }
}
