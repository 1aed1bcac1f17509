import type { ComponentType } from 'react'
import { goToRoute } from '../routes/mainRouter'
import { PlainPage } from '../routes/PlainPage'
import { useWayBack } from '../routes/useWayBack'

export interface LoadFailedProps {
  retry: () => void
  leave: () => void
  /** The reason for which the server refused, where it isn't the network's fault. */
  refusal?: string | undefined
}

/** The drawn page, filled in by an upper room, which loads it before the network goes. */
export const loadFailed: { View?: ComponentType<LoadFailedProps>; preload?: () => void } = {}

/**
 * The page in place of a screen that couldn't load what it needs. Without `retry`, the screen comes as soon as the
 * network is back.
 */
export function LoadFailedPage({ retry = () => {}, refusal }: Partial<Omit<LoadFailedProps, 'leave'>>) {
  const leave = useWayBack() ?? (() => goToRoute('/choose_page'))
  if (loadFailed.View) return <loadFailed.View retry={retry} leave={leave} refusal={refusal} />
  return <PlainPage title="哎呀" text={refusal ?? '网络异常，请稍后重试!!!'} leave={leave} />
}
