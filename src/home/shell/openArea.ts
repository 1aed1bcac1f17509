/*
 * Turns the name of an area into navigation. Some areas change behind the clouds: the route
 * changes once the screen is covered, and the clouds open again through cloudOut. The others open
 * at once, and a name without a case of its own is pushed as it stands.
 */
import { goToRoute, pushRouteByName } from '@/core/routes/mainRouter'
import type { PageLocation } from '@/core/routes/mainRoutes'
import { areaChoice } from '@/core/user/areaChoice'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { playCloudInTransition, playCloudOutTransition } from './clouds'

/** Leads the child to another area of the app, or to any other page by its location. */
export async function openArea(area: PageLocation | 'kiv'): Promise<void> {
  const sound = SoundEffectPlayer.instance
  // Read before the clouds close, so a choice replaced in the meantime doesn't reach the route.
  const { bookInfo, packTemplateId } = areaChoice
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
    // After a failure no new page would open the clouds, so they are opened here. The caller still
    // gets the error.
    void playCloudOutTransition()
    throw error
  }
}
