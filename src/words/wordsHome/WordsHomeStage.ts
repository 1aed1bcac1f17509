import { freshOrNothing, type RequestOptions } from '@/core/net/ApiClient'
import { mayFail } from '@/core/net/mayFail'
import { goToRoute, pushRouteByName } from '@/core/routes/mainRouter'
import { areaChoice, savePackSettings } from '@/core/user/areaChoice'
import { refreshStudentInfo, reportCurrentPage } from '@/core/user/childApi'
import { fetchWordPackHome, type WordPackHome } from '@/core/user/enterArea'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { childFace } from '@/ui/pictures/childFace'
import { fetchAlbumPacks, isOpen } from '../packs/packsApi'
import { WordGuard } from './WordGuard'

/** The home page of the word area, with the child's current pack. */
export class WordsHomeStage extends WordGuard {
  pack!: WordPackHome
  settingsOpen = false

  constructor(public packTemplateId: number) {
    super()
  }

  override async load(): Promise<void> {
    void mayFail(refreshStoreSettings())
    this.take(await this.need(fetchWordPackHome(this.packTemplateId)))
  }

  override start(): void {
    super.start()
    // The next start of the app leads here again.
    reportCurrentPage('/beatswords_stage')
    if (this.pack.packTemplateId != null) return
    // The pack no longer exists: the child chooses another one.
    goToRoute('/choose_page')
    void pushRouteByName('/album_stage')
  }

  /** Shows another pack on the open page. Where it can't be loaded now, the old one stays. */
  async takeArgument(packTemplateId: number): Promise<void> {
    this.packTemplateId = packTemplateId
    await this.update(fetchWordPackHome(packTemplateId, { loading: true, offline: 'giveUp' }))
  }

  /** Shows all packs of the album; where the pack belongs to none, all albums. */
  openPacks(): void {
    const { albumId } = this.pack
    if (albumId == null) void pushRouteByName('/album_stage')
    else void pushRouteByName('/wordspack_stage', { albumId })
  }

  get avatar(): string {
    return childFace()
  }

  get learnt(): number {
    return this.pack.wordCount ? this.pack.learnedCount / this.pack.wordCount : 0
  }

  refresh(options: RequestOptions = freshOrNothing): Promise<void> {
    return this.update(fetchWordPackHome(this.packTemplateId, options))
  }

  /**
   * Loads the child's current pack. It isn't asked for by its number, since that would change the current pack where
   * the child has chosen another one on another tablet.
   */
  protected override wake(): Promise<void> {
    return this.update(fetchWordPackHome(undefined, { loading: false, cache: 'never' }))
  }

  private async update(asked: ReturnType<typeof fetchWordPackHome>): Promise<void> {
    const { packTemplateId } = this
    const reply = await this.ask(asked)
    // The child may have chosen another pack meanwhile.
    if (packTemplateId !== this.packTemplateId) return
    if (reply?.result) this.take(reply.result)
    else this.packTemplateId = this.pack.packTemplateId ?? packTemplateId
  }

  /**
   * Begins to learn the pack. Where it is learnt already, the next one opens, and after an album's last pack the other
   * albums.
   */
  async startPackLearning(): Promise<void> {
    if (this.learnt === 1) {
      const { albumId } = this.pack
      const packs = albumId
        ? await this.ask(fetchAlbumPacks(albumId, { loading: true, offline: 'giveUp' }))
        : { result: [] }
      if (!packs?.result) return
      const next = packs.result.find(pack => isOpen(pack) && pack.learnedCount < pack.wordCount)
      if (!next) {
        void pushRouteByName('/album_stage')
        return
      }
      await this.takeArgument(next.packTemplateId)
      if (this.packTemplateId !== next.packTemplateId) return
    }
    const { packTemplateId } = this
    return this.play({ sessionType: 'word_pack_learning', packId: packTemplateId, stuPackId: packTemplateId })
  }

  async openProfile(): Promise<void> {
    await this.own(pushRouteByName('/user_stage'))
    await refreshStudentInfo()
  }

  openSettings(): void {
    this.settingsOpen = true
  }

  closeSettings(): void {
    this.settingsOpen = false
  }

  override back(): boolean {
    const wasOpen = this.settingsOpen
    this.settingsOpen = false
    return wasOpen
  }

  private take(pack: WordPackHome): void {
    this.pack = pack
    this.packTemplateId = pack.packTemplateId ?? this.packTemplateId
    this.partner.call(pack.reviewableCount)
    areaChoice.packTemplateId = this.packTemplateId
    savePackSettings()
  }
}
