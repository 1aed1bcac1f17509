import { appSettings, type SettingsStore } from '@/platform/settings'
import { AppState } from '../startup/AppState'

const keyOf = (name: string) => AppState.instance.settingKeyPrefix + name

/** The settings of the child who is signed in. Another child on the same tablet has its own. */
export const childSettings: Omit<SettingsStore, 'clear' | 'keys'> = {
  getText: name => appSettings.getText(keyOf(name)),
  getNumber: name => appSettings.getNumber(keyOf(name)),
  getFlag: name => appSettings.getFlag(keyOf(name)),
  set: (name, value) => appSettings.set(keyOf(name), value),
  remove: name => appSettings.remove(keyOf(name)),
}
