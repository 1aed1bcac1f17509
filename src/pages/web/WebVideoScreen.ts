import { buildSettings } from '@/core/buildSettings'
import { screen } from '@/core/screens/screen'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { debugLog } from '@/platform/log'
import type { PageChannels } from '@/platform/pagePort'
import { EmbeddedWebPage } from './EmbeddedWebPage'
import { EmbeddedWebScreen } from './EmbeddedWebScreen'

/** The page of the television. It says when it can play, and when the child has seen enough. */
class WebVideoPage extends EmbeddedWebPage {
  override address = buildSettings.videoPageAddress

  override start(): void {
    super.start()
    debugLog(`onPageStarted: ${this.address}`)
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
  }

  protected override channels(): PageChannels {
    return {
      WebVideoPageBridge: message => {
        if (message === 'ready-to-play') this.arrived()
        else if (message === 'back') this.closePage()
      },
    }
  }
}

export default screen(WebVideoPage, EmbeddedWebScreen)
