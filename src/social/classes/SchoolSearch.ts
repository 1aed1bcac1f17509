import { notices } from '@/core/notices'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { network } from '@/platform/network'
import { type SchoolSearchHit, searchSchools } from './classApi'
import { classMembership } from './classMembership'

const pauseMs = 500
/** How long a search may take until the page says that it is under way. */
const slowMs = 1000

/** The page on which a parent finds the school by parts of its name. The search starts with each pause in the typing. */
export class SchoolSearch extends ScreenState {
  text = ''
  writing = false
  /** The schools of the latest search; undefined before the first one. */
  schools?: SchoolSearchHit[]
  /** True while the parent waits for a slow search. */
  isSlow = false
  private callOff = () => {}

  write(writing: boolean): void {
    this.writing = writing
  }

  type(text: string, composing = false): void {
    this.text = text
    this.callOff()
    // The parent is still choosing a Chinese character: half a word in pinyin finds no school.
    if (composing) return
    if (!text.trim()) {
      this.schools = undefined
      return
    }
    const search = new AbortController()
    const stopWaiting = this.after(pauseMs, () => this.search(text.trim(), search.signal))
    this.callOff = () => {
      stopWaiting()
      search.abort()
    }
  }

  private async search(name: string, signal: AbortSignal): Promise<void> {
    if (!network.online) notices.toast('网络断开，等待网络恢复', { picture: 'networkLost' })
    const stopWaiting = this.after(slowMs, this.showSearch)
    const reply = await this.ask(searchSchools(name, AbortSignal.any([signal, this.signal])))
    stopWaiting()
    this.isSlow = false
    if (reply?.result && !signal.aborted) this.schools = reply.result.content
  }

  private showSearch(): void {
    this.isSlow = true
  }

  async choose({ id, schoolName }: SchoolSearchHit): Promise<void> {
    this.callOff()
    this.text = schoolName
    classMembership.schoolId = Number(id)
    classMembership.schoolName = schoolName
    this.writing = false
    await pushRouteByName('/grade_select')
  }
}
