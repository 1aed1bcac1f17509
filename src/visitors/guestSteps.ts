import { settings } from '@/platform/settings'

const stored = 'user_guide_steps'

/** How far a guest has been led; 0 until it has found the bookshelf. */
export const guestStep = (): number => settings.getNumber(stored) ?? 0

export const passGuestStep = () => settings.set(stored, guestStep() + 1)

/** The step of a guest that has seen all, the trial lesson too: now it may say who it is. */
export const guestFarewell = 5
