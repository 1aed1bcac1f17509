import { ScreenState } from '@/core/screens/ScreenState'
import { debugLog } from '@/platform/log'
import { launchBeatWordsGame } from '../game/launchBeatWordsGame'
import { filterWords, type WordCheckFilter } from './listRules'
import { fetchPackWordList, type WordEntry } from './listsApi'

/** Every word of a pack, and how the child judged it. */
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

  /** Shows only words with this judgement; choosing the same one again shows all. */
  toggleFilter(filter: WordCheckFilter): void {
    this.filter = this.filter === filter ? 'all' : filter
  }

  /** Opens the game in which the child says which words it knows; afterwards the list shows it. */
  async onQuickSelfCheck(): Promise<void> {
    debugLog('快速自评')
    const pack = { packId: this.packTemplateId, stuPackId: this.stuPackId }
    await this.own(launchBeatWordsGame({ sessionType: 'assessment', ...pack }))
    const reply = await this.ask(fetchPackWordList(this.packTemplateId))
    if (reply?.result) this.words = reply.result.content
  }
}
