import { afterLearning } from '@/core/net/api'
import { ScreenState } from '@/core/screens/ScreenState'
import { debugLog } from '@/platform/log'
import { launchBeatWordsGame } from '../game/launchBeatWordsGame'
import { filterWords, type WordCheckFilter } from './listRules'
import { fetchPackWordList, type WordEntry } from './listsApi'

/** The page with all words of a pack, each with the child's judgement. */
export class WordsListStage extends ScreenState {
  filter: WordCheckFilter = 'all'
  private words: readonly WordEntry[] = []

  /** `stuPackId` is the child's own id for the pack, where it has one. */
  constructor(
    private readonly packTemplateId: number,
    private readonly stuPackId = packTemplateId,
  ) {
    super()
  }

  override async load(): Promise<void> {
    this.words = (await this.need(fetchPackWordList(this.packTemplateId))).content
    debugLog(`getAlbumPage ${JSON.stringify(this.words)}`)
  }

  get lists(): ReturnType<typeof filterWords> {
    return filterWords(this.words)
  }

  selectFilter(filter: WordCheckFilter): void {
    this.filter = filter
  }

  /** Shows only the words with this judgement, or all words where that is chosen already. */
  toggleFilter(filter: WordCheckFilter): void {
    this.filter = this.filter === filter ? 'all' : filter
  }

  /** Opens the game in which the child judges its words, and then renews the list. */
  async onQuickSelfCheck(): Promise<void> {
    debugLog('快速自评')
    await this.own(
      launchBeatWordsGame({ sessionType: 'assessment', packId: this.packTemplateId, stuPackId: this.stuPackId }),
    )
    const reply = await this.ask(fetchPackWordList(this.packTemplateId, afterLearning()))
    if (reply?.result) this.words = reply.result.content
  }
}
