/*
 * Checks how choices about music and volume travel between this device and the server, whose
 * answers are faked at `formApi.postQuiet`. The settings, the player and the app state are the
 * real shared ones, so `beforeEach` brings them back to music on and a volume of 0.3. That also
 * makes these two the confirmed choices.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/core/net/ApiError'
import { formApi } from '@/core/net/api'
import { AppState } from '@/core/startup/AppState'
import { UserAccount } from '@/core/user/UserAccount'
import { appSettings } from '@/platform/settings'
import { SoundEffectPlayer } from './SoundEffectPlayer'
import { chooseVolume, switchMusic, takeSoundChoices } from './soundChoices'

const save = vi.spyOn(formApi, 'postQuiet')
const failing = (kind: 'connectionError' | 'refused') =>
  save.mockRejectedValueOnce(new ApiError(kind, { path: '', body: {} }))
const musicAndVolume = () => [!SoundEffectPlayer.instance.musicMuted, AppState.instance.globalVolume]

beforeEach(() => {
  appSettings.clear()
  // The reset also drops a rejection that an earlier test has queued but not used.
  save.mockReset().mockResolvedValue({ ok: true, status: 0 })
  UserAccount.instance.setInfo({ id: 7 })
  takeSoundChoices({ pageMusic: true, bgMusicVolume: 0.3 })
})

test('another device has the last word, both ways, until something is chosen here', async () => {
  takeSoundChoices({ pageMusic: false, bgMusicVolume: 0.6 })
  expect(musicAndVolume()).toEqual([false, 0.6])
  takeSoundChoices({ pageMusic: true, bgMusicVolume: 0.6 })
  expect(musicAndVolume()).toEqual([true, 0.6])
  await switchMusic(false)
  expect(save).toHaveBeenLastCalledWith('/v1/userProfile/saveSetting', { pageMusic: false })
  expect(appSettings.getFlag('muteBGM2')).toBe(true)
})

test('what could not be sent wins at the next sign-in, and is sent then', async () => {
  failing('connectionError')
  await switchMusic(false)
  failing('connectionError')
  await chooseVolume(0.8)
  takeSoundChoices({ pageMusic: true, bgMusicVolume: 0.3 })
  expect(musicAndVolume()).toEqual([false, 0.8])
  // Two failed attempts and the one that `takeSoundChoices` starts without waiting for it. It
  // sends both choices together, since they were merged under one key.
  await vi.waitFor(() => expect(save).toHaveBeenCalledTimes(3))
  expect(save).toHaveBeenLastCalledWith('/v1/userProfile/saveSetting', { pageMusic: false, bgMusicVolume: 0.8 })
  await vi.waitFor(() => expect(appSettings.getText('7unsentSound')).toBeUndefined())
})

test('what the server refuses is as it was before', async () => {
  failing('refused')
  await switchMusic(false)
  // These are the confirmed choices from `beforeEach`, applied again after the refusal.
  expect(musicAndVolume()).toEqual([true, 0.3])
})
