import { runGuardedTap } from '@/core/events/guardedTap'
import { notices } from '@/core/notices'
import type { PageArguments } from '@/core/routes/mainRoutes'
import { debugLog } from '@/platform/log'
import { launchBeatWordsGame } from '../game/launchBeatWordsGame'
import { isOpen } from '../packs/packsApi'
import { fetchOwnPacks, type OwnPack } from './mineApi'
import { OwnShelf } from './OwnShelf'

/** The page with all packs of the child, or with those of one album. A tap on a pack shows it. */
export class WordPackPage extends OwnShelf<OwnPack> {
  selectedPackId?: number
  protected readonly greeting = { guide: 'wordPackGuideStep', say: 'music/guide/06-G.mp3' } as const
  readonly albumId: number | undefined

  constructor({ params }: PageArguments['/word_pack']) {
    super()
    this.albumId = params?.userWordAlbumId ?? params?.userAlbumId ?? undefined
  }

  get selectedPack(): OwnPack | undefined {
    return this.items.find(({ userWordPackId }) => userWordPackId === this.selectedPackId)
  }

  get title(): string {
    return (this.albumId !== undefined && this.items[0]?.albumTitle) || '我的单词包'
  }

  onPackTapped(pack: OwnPack): void {
    if (isOpen(pack)) this.selectedPackId = pack.userWordPackId
    else notices.toast('请先学完该专辑中的前一个单词包才能解锁哦!')
  }

  close(): void {
    this.selectedPackId = undefined
  }

  override back(): boolean {
    const wasOpen = this.selectedPackId !== undefined
    this.selectedPackId = undefined
    return wasOpen
  }

  learn({ packTemplateId, userWordPackId }: OwnPack): Promise<void> {
    debugLog('comp_btn_开始学习')
    return runGuardedTap(async () => {
      await this.own(
        launchBeatWordsGame({ sessionType: 'word_pack_learning', packId: packTemplateId, stuPackId: userWordPackId }),
      )
      await this.busyWith(this.refresh())
    }, '复习')
  }

  protected fetch(page: number) {
    return fetchOwnPacks(page, this.albumId)
  }
}
