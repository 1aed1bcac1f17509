import { appSettings } from '@/platform/settings'

const settingKey = 'user_guide_steps'

/** The number of the step that a guest has reached; 0 until it has found the bookshelf. */
export const guestStep = (): number => appSettings.getNumber(settingKey) ?? 0

export const passGuestStep = () => appSettings.set(settingKey, guestStep() + 1)

/** The step of a guest that has seen everything, the trial lesson too: now it is asked whether it wants to register. */
export const guestFarewell = 5
