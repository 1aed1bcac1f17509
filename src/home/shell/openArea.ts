import { goToRoute, pushRouteByName } from '@/core/routes/mainRouter'
import { AppState } from '@/core/startup/AppState'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { playCloudInTransition, playCloudOutTransition } from './clouds'

/** Leads the child to another area of the app, or to any other page by its location. */
export async function openArea(area: string): Promise<void> {
  const sound = SoundEffectPlayer.instance
  const { bookInfo, packTemplateId } = AppState.instance
  switch (area) {
    case 'kiv':
      return behindClouds(() => {
        sound.pauseMusic()
        goToRoute('/kiv')
      })
    case '/choose_page':
      return behindClouds(() => {
        sound.resume()
        goToRoute('/choose_page')
      })
    case '/learns_stage':
      return behindClouds(() => goToRoute('/learns_stage', bookInfo))
    case '/beatswords_stage':
      return behindClouds(() => goToRoute('/beatswords_stage', packTemplateId))
    case '/home_stage':
      AppState.instance.pendingHomeLevel = undefined
      return goToRoute('/basiclevels_stage')
    case '/LearnStart_stage':
      await pushRouteByName('/LearnStart_stage', [3, 1])
      return
    default:
      await pushRouteByName(area)
  }
}

async function behindClouds(open: () => void): Promise<void> {
  await playCloudInTransition()
  try {
    open()
  } catch (error) {
    void playCloudOutTransition()
    throw error
  }
}
