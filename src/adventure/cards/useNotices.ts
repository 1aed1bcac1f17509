import { useEffect, useRef } from 'react'
import type { CardEventNotifier, CardNotice } from './cardEvents'

export function useNotices(notifier: CardEventNotifier, hear: (notice: CardNotice) => void): void {
  const latest = useRef(hear)
  latest.current = hear
  useEffect(() => notifier.listen(notice => latest.current(notice)), [notifier])
}
