import { reaction } from 'mobx'
import { useCallback, useEffect, useRef } from 'react'
import type { RoleEvent } from '@/ui/stageItems/RoleAnimator'
import type { ClassicStageHost, ShownStage, StageCommand } from './ClassicStageHost'

export interface StageProps extends ShownStage {
  host: ClassicStageHost
}

type Commands = Partial<Record<StageCommand, () => void>>

/** A page hears what its lesson wants of it, also what was said before it was there. Gives the way to report back. */
export function useStage({ host, page }: StageProps, commands: Commands): (event: RoleEvent) => void {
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
