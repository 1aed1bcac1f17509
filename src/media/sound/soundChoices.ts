import { boolean, fallback, type InferOutput, number, object, optional, parse } from 'valibot'
import { ApiError } from '@/core/net/ApiError'
import { formApi } from '@/core/net/api'
import { parseJson } from '@/core/net/parseJson'
import { notices } from '@/core/notices'
import { AppState } from '@/core/startup/AppState'
import { childSettings } from '@/core/user/childSettings'
import type { ProfileSettings } from '@/core/user/profileSettings'
import { appSettings } from '@/platform/settings'
import { SoundEffectPlayer } from './SoundEffectPlayer'

/** The parents' choices about sound, which are the same on all devices of the child. */
const choices = fallback(object({ pageMusic: optional(boolean()), bgMusicVolume: optional(number()) }), {})
type Choices = InferOutput<typeof choices>

/** The choices that the server has confirmed: they come back where it refuses a new one. */
let confirmed: Choices = {}

/** Switches the music on or off; used by all switches for it. */
export const switchMusic = (on: boolean) => choose({ pageMusic: on })

/** Saves the volume, from 0 to 1. While the slider still moves, `hearVolume` is enough. */
export const chooseVolume = (volume: number) => choose({ bgMusicVolume: volume })

export const hearVolume = (volume: number) => SoundEffectPlayer.instance.setVolume(volume)

/** Saves the speed at which the stories' voices speak to this child, on this device. */
export function chooseSpeed(speed: number): void {
  AppState.instance.globalSpeed = speed
  childSettings.set('globalSpeed', speed)
}

/** Takes over the server's choices when a child has signed in. Those that couldn't be sent yet are newer, and win. */
export function takeSoundChoices({ pageMusic, bgMusicVolume }: ProfileSettings): void {
  const stored = childSettings.getNumber('globalVolume')
  confirmed = { pageMusic: pageMusic ?? undefined, bgMusicVolume: bgMusicVolume ?? stored }
  AppState.instance.globalSpeed = childSettings.getNumber('globalSpeed') ?? 1
  apply({ ...confirmed, ...unsent() })
  SoundEffectPlayer.instance.saveMusicSetting()
  void sendSoundChoices()
}

async function choose(choice: Choices): Promise<void> {
  apply(choice)
  if (!AppState.instance.userId) return
  childSettings.set('unsentSound', JSON.stringify({ ...unsent(), ...choice }))
  await sendSoundChoices()
}

function apply({ pageMusic, bgMusicVolume }: Choices): void {
  const player = SoundEffectPlayer.instance
  // The player is only told of a change, since it may start music that a screen has paused.
  if (pageMusic !== undefined && player.musicMuted === pageMusic) player.setMusicMuted(!pageMusic)
  if (bgMusicVolume === undefined) return
  player.setVolume(bgMusicVolume)
  AppState.instance.globalVolume = bgMusicVolume
  childSettings.set('globalVolume', bgMusicVolume)
  saveBackgroundVolume(bgMusicVolume)
}

const saveBackgroundVolume = (volume: number) => appSettings.set('bg_volume', volume)

let sending = false

/** Sends the choices that the server doesn't know yet: when the network is back, and at the next sign-in. */
export async function sendSoundChoices(): Promise<void> {
  if (sending) return
  sending = true
  // What this child has chosen is sent for it alone, also where another one signs in meanwhile.
  const key = `${AppState.instance.settingKeyPrefix}unsentSound`
  try {
    for (let text = appSettings.getText(key); text; text = appSettings.getText(key)) {
      const refused = await save(parse(choices, parseJson(text)))
      // Another choice may have been made meanwhile.
      if (appSettings.getText(key) !== text) continue
      appSettings.remove(key)
      if (refused) apply(confirmed)
    }
  } catch (error) {
    if (!(error instanceof ApiError)) throw error
  } finally {
    sending = false
  }
}

/** Sends a choice. True where the server refuses it. */
async function save(choice: Choices): Promise<boolean> {
  try {
    await formApi.postQuiet('/v1/userProfile/saveSetting', choice)
    confirmed = { ...confirmed, ...choice }
    return false
  } catch (error) {
    if (!(error instanceof ApiError) || error.kind !== 'refused') throw error
    notices.toast(error.reason || '没能保存，请稍后重试')
    return true
  }
}

const unsent = (): Choices => parse(choices, parseJson(childSettings.getText('unsentSound') ?? ''))
