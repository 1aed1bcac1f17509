import { type SettingsStore, settings } from '@/platform/settings'
import { AppState } from '../startup/AppState'

const keyOf = (name: string) => AppState.instance.settingKeyPrefix + name

/** The settings of the child who is signed in. Another child on the same tablet has its own. */
export const childSettings: Omit<SettingsStore, 'clear' | 'keys'> = {
  getText: name => settings.getText(keyOf(name)),
  getNumber: name => settings.getNumber(keyOf(name)),
  getFlag: name => settings.getFlag(keyOf(name)),
  set: (name, value) => settings.set(keyOf(name), value),
  remove: name => settings.remove(keyOf(name)),
}
