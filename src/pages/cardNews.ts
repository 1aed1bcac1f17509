import { childSettings } from '@/core/user/childSettings'
import { childState } from '@/core/user/childState'
import { fetchCardPage, type WordCard } from './cardApi'

const latestSeen = 'latest_card_seen'

/** Notes whether the child has won cards that it hasn't looked at yet. */
class CardNews {
  waits = false

  async ask(): Promise<void> {
    const [latest] = (await fetchCardPage({ loading: false }))?.result ?? []
    this.waits = latest !== undefined && latest.name !== childSettings.getText(latestSeen)
  }

  seen([latest]: readonly WordCard[]): void {
    if (latest) childSettings.set(latestSeen, latest.name)
    this.waits = false
  }
}
export const cardNews = childState(CardNews)
