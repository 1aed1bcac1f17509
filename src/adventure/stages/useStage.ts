import { reaction } from 'mobx'
import { useCallback, useEffect, useRef } from 'react'
import type { StageSignal } from '../cards/RoleAnimator'
import type { ClassicContentItem, ClassicStageHost, InteractionCommand } from './ClassicStageHost'

export interface StageProps extends ClassicContentItem {
  host: ClassicStageHost
}

type Commands = Partial<Record<InteractionCommand, () => void>>

/** A page hears what its lesson wants of it, also what was said before it was there. Gives the way to report back. */
export function useStage({ host, page }: StageProps, commands: Commands): (event: StageSignal) => void {
  const latest = useRef(commands)
  latest.current = commands
  useEffect(
    () =>
      reaction(
        () => [host.command, host.commandsGiven] as const,
        ([command]) => latest.current[command]?.(),
        { fireImmediately: true },
      ),
    [host],
  )
  return useCallback(event => host.report(page, event), [host, page])
}
