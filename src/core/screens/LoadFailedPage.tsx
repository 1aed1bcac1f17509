import type { ComponentType } from 'react'
import { goToRoute } from '../routes/mainRouter'
import { PlainPage } from '../routes/PlainPage'
import { useWayBack } from '../routes/useWayBack'

interface LoadFailedProps {
  retry: () => void
  leave: () => void
}

/** The upper rooms draw the page, and have it ready before the network goes. */
export const loadFailed: { View?: ComponentType<LoadFailedProps>; preload?: () => void } = {}

/** Stands where a screen couldn't load what it needs. Without `retry`, it comes as soon as the network is back. */
export function LoadFailedPage({ retry = () => {} }: Partial<Pick<LoadFailedProps, 'retry'>>) {
  const leave = useWayBack() ?? (() => goToRoute('/choose_page'))
  if (loadFailed.View) return <loadFailed.View retry={retry} leave={leave} />
  return <PlainPage title="哎呀" text="网络异常，请稍后重试!!!" leave={leave} />
}
