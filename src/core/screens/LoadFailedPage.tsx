import type { ComponentType } from 'react'
import { goToRoute } from '../routes/mainRouter'
import { PlainPage } from '../routes/PageStackView'
import { useWayBack } from '../routes/useWayBack'

interface LoadFailedProps {
  retry: () => void
  leave: () => void
}

/** The upper rooms draw the page, and have it ready before the network goes. */
export const loadFailed: { View?: ComponentType<LoadFailedProps>; preload?: () => void } = {}

/** Stands where a screen couldn't load what it needs. */
export function LoadFailedPage({ retry }: Pick<LoadFailedProps, 'retry'>) {
  const leave = useWayBack() ?? (() => goToRoute('/choose_page'))
  if (loadFailed.View) return <loadFailed.View retry={retry} leave={leave} />
  return <PlainPage title="哎呀" text="网络异常，请稍后重试!!!" leave={leave} />
}
