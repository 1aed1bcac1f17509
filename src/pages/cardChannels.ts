import { number, object, optional, parse } from 'valibot'
import { optionalNumber } from '@/core/net/fields'
import { parseJson } from '@/core/net/parseJson'
import type { ScreenState } from '@/core/screens/ScreenState'
import { guideVoice } from '@/media/sound/guideVoice'
import { debugLog } from '@/platform/log'
import type { PageChannels } from '@/platform/pagePort'
import { fetchGameCards, fetchNewCardPage, type WordCard } from './cardApi'

const cardsWanted = object({
  level: optionalNumber,
  page: optional(number(), 0),
  size: optional(number(), 50),
})

/** The channels by which a game asks for the words that the child has won. `onCards` is called with them. */
export function cardChannels(
  page: ScreenState,
  emit: (event: string, payload: string) => void,
  onCards: (cards: readonly WordCard[]) => void = () => {},
): PageChannels {
  const sendPage = async (number: number, size: number, level?: number) => {
    const cards = (await page.ask(fetchNewCardPage(number, size, level)))?.result
    if (!cards) debugLog('卡片箱分页数据获取失败:::::::::::::::')
    onCards(cards ?? [])
    emit('cardBoxPage', cards ? JSON.stringify(cards.map(card => ({ ...card, stuId: 1, isNew: false }))) : '')
  }
  const sendForGame = async () => {
    const cards = await page.ask(fetchGameCards())
    if (!cards) {
      debugLog('获取单词卡游戏数据失败:::::::::::::::::::')
      return
    }
    debugLog(`游戏数据:::::::::::::::${JSON.stringify(cards)}`)
    onCards(cards)
    if (cards.length) emit('qyvKivGameCard', JSON.stringify(cards.map(({ name, imageUri }) => ({ name, imageUri }))))
    else void guideVoice.say('music/jim0016.mp3')
  }
  return {
    getCardBoxPage(message) {
      const { level, page, size } = parse(cardsWanted, parseJson(message))
      void sendPage(page, size, level ?? undefined)
    },
    getQyvKivGameCard: () => void sendForGame(),
  }
}
