/*
 * Runs a web game in the shared frame screen and adds its channels for speech, cards, cloud
 * transitions and kept recordings. The base class collects the channels when it connects the
 * frame, and answers go back through its port.
 */
import { object, parse, string } from 'valibot'
import { buildSettings } from '@/core/buildSettings'
import { parseJson } from '@/core/net/parseJson'
import { notices } from '@/core/notices'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { childFolder } from '@/core/user/childFolder'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { openMicrophone, saveRecordingCopy } from '@/media/speech'
import { debugLog } from '@/platform/log'
import type { PageChannels } from '@/platform/pagePort'
import { cardChannels } from '../cardChannels'
import { speechChannels } from '../speechChannels'
import { EmbeddedWebPage } from './EmbeddedWebPage'
import { EmbeddedWebScreen } from './EmbeddedWebScreen'

const copyWanted = object({ voicePath: string(), newName: string() })
/**
 * Allows no slash and no dot but that of .mp3: word_1.mp3 fits, a/b.mp3 doesn't.
 */
const plainName = /^[\w-]+(\.mp3)?$/

/** A game on the web: the app records the child for it, and gives it the child's cards. */
class GameWebPage extends EmbeddedWebPage {
  override address = `${buildSettings.activityAddress}?&isAppReview=false&type=lesson`

  override start(): void {
    super.start()
    // coverMusic runs at once; what it returns is kept for the release.
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
    this.listening(openMicrophone())
  }

  protected override injectPageValues(): void {
    this.port?.set({ _isAppReview: serverConfig.reviewMode })
  }

  protected override channels(): PageChannels {
    // With an item id of 0 the speech channels record and answer, but upload nothing.
    return {
      ...speechChannels({ itemId: 0, emit: this.emit, signal: this.signal }),
      ...cardChannels(this, this.emit),
      // Has to stay below the spread speech channels, whose own exit pops the current page
      // instead.
      exit: () => this.closePage(),
      pointDown: at => debugLog(`point down ${at}`),
      renameFile: message => void this.keepRecording(parse(copyWanted, parseJson(message))),
      cloudIn: () => void notices.playCloudInTransition().then(() => this.emit('cloudInFinish', '')),
      cloudOut: () => void notices.playCloudOutTransition().then(() => this.emit('cloudOutFinish', '')),
    }
  }

  /**
   * Keeps a recording under a new name. Only what the child has said in this game can be named, and nothing else on the
   * device.
   */
  private async keepRecording({ voicePath, newName }: { voicePath: string; newName: string }): Promise<void> {
    const folder = `${childFolder('recordings')}/`
    const recording = voicePath.replace(/^.*\//, '')
    // The whole path is compared, so a recording from another folder, or one reached through ../,
    // is refused.
    const isOwn = voicePath === folder + recording && plainName.test(recording) && plainName.test(newName)
    const kept = isOwn && (await this.own(saveRecordingCopy(voicePath, newName.replace(/\.mp3$/, ''))))
    debugLog(`拷贝音频文件到 ::: ${kept}`)
    // A refused name is answered too, with an empty text, so the game isn't left waiting.
    this.port?.call('renameFileSuccess', kept || '')
  }

  /**
   * An arrow function, as it is handed on without its object. It looks the port up at each call,
   * so after a retry events reach the new frame.
   */
  private readonly emit = (event: string, payload: string): void => this.port?.emit(event, payload)
}

export default screen(GameWebPage, EmbeddedWebScreen)
