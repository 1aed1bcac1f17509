import { buildSettings } from '@/core/buildSettings'
import { screen } from '@/core/screens/screen'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { debugLog } from '@/platform/log'
import type { PageChannels } from '@/platform/pagePort'
import { EmbeddedWebPage } from './EmbeddedWebPage'
import { EmbeddedWebScreen } from './EmbeddedWebScreen'

/** The web page with a film. It reports when it is ready, and when the child wants to leave. */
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
