import { AppState } from '@/core/startup/AppState'
import { childState } from '@/core/user/childState'
import { settings } from '@/platform/settings'
import { fetchCardPage, type WordCard } from './cardApi'

/** Notes whether the child has won cards that it hasn't looked at yet. */
class CardNews {
  waits = false

  async ask(): Promise<void> {
    const [latest] = (await fetchCardPage({ loading: false }))?.result ?? []
    this.waits = latest !== undefined && latest.name !== settings.getText(latestSeen())
  }

  seen([latest]: readonly WordCard[]): void {
    if (latest) settings.set(latestSeen(), latest.name)
    this.waits = false
  }
}
export const cardNews = childState(CardNews)

const latestSeen = () => `${AppState.instance.settingKeyPrefix}latest_card_seen`
