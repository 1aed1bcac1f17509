import { number, object, string } from 'valibot'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { api } from '@/core/net/api'
import { optionalNumber } from '@/core/net/fields'
import { mainRouter } from '@/core/routes/mainRouter'
import { openGameHostPage } from '@/core/routes/openGameHostPage'
import { AppState } from '@/core/startup/AppState'
import { serverConfig } from '@/core/startup/serverConfig'

const gameLogin = object({
  accessToken: string(),
  id: number(),
  likeNum: optionalNumber,
  gameCoin: optionalNumber,
  cardNum: optionalNumber,
})

/** Opens the web game, which has a sign-in of its own. Its token goes to the host page, never into an address. */
export async function openWebGame(): Promise<void> {
  // Without a network the request fails at once: the game mustn't open later, over another page.
  const options = { result: gameLogin, refusal: '打不开游戏，请稍后重试', offline: 'giveUp' } as const
  const reply = await api.post('/v1/game/login', {}, options)
  if (!reply?.ok || !reply.result) return
  const { accessToken: token, id, likeNum, gameCoin, cardNum } = reply.result
  const query = `isDebug=false&id=${id}&likeNum=${likeNum ?? ''}&gameCoin=${gameCoin ?? ''}&cardNum=${cardNum ?? ''}`
  await openGameHostPage(mainRouter().stack, { path: 'xst', query, token })
}

export async function openStudentCardGame(level: number): Promise<void> {
  trackAnalyticsEvent('Card_Click', { userID: AppState.instance.userId })
  const query = `isAppReview=${serverConfig.reviewMode}&skin=${level}`
  await openGameHostPage(mainRouter().stack, { path: 'card_box', query })
}
