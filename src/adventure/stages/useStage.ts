import { reaction } from 'mobx'
import { useCallback, useEffect, useEffectEvent } from 'react'
import type { StageSignal } from '../cards/RoleAnimator'
import type { ClassicContentItem, ClassicStageHost, InteractionCommand } from './ClassicStageHost'

export interface StageProps extends ClassicContentItem {
  host: ClassicStageHost
}

type Commands = Partial<Record<InteractionCommand, () => void>>

/**
 * Calls the page's functions for the commands of its lesson, including those that came before the page was drawn. Gives
 * the function with which the page reports its signals.
 */
export function useStage({ host, page }: StageProps, commands: Commands): (event: StageSignal) => void {
  const follow = useEffectEvent((command: InteractionCommand) => commands[command]?.())
  useEffect(
    () =>
      reaction(
        () => [host.command, host.commandsGiven] as const,
        ([command]) => follow(command),
        { fireImmediately: true },
      ),
    [host],
  )
  return useCallback(event => host.onStageSignal(page, event), [host, page])
}
