import { livingClass } from '@/layout'

/** The class for how a card moves: it shakes where it has just refused a tap, and beats where the child goes on. */
export function cardMovement({ isRefused, isCurrent }: { isRefused: boolean; isCurrent: boolean }): string {
  if (isRefused) return 'refused'
  return isCurrent ? livingClass('beats') : ''
}
