/*
 * Passes a stage's notices to the latest `hear`, without listening anew on each render.
 */
import { useEffect, useEffectEvent } from 'react'
import type { CardEventNotifier, CardNotice } from './cardEvents'

export function useNotices(notifier: CardEventNotifier, hear: (notice: CardNotice) => void): void {
  const heard = useEffectEvent(hear)
  useEffect(() => notifier.listen(notice => heard(notice)), [notifier])
}
