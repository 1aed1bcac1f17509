import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { wordToFileStem } from '../../src/core/texts'

const recordings = new URL('../../src/media/speech/testing/', import.meta.url)

declare global {
  interface Window {
    say(recording: string): Promise<void>
    isMicrophoneOpen(): boolean
    pullMicrophoneOut(): void
  }
}

/** Gives the page a microphone that only hears what `say` and `repeat` play into it. Call it before the page opens. */
export async function giveVoice(page: Page): Promise<void> {
  await page.addInitScript(() => {
    let context: AudioContext | undefined
    let microphone: MediaStreamAudioDestinationNode | undefined
    let heard: MediaStream | undefined
    navigator.mediaDevices.getUserMedia = async () => {
      context ??= new AudioContext()
      microphone = context.createMediaStreamDestination()
      // A little noise, as no room is quite silent.
      const room = new ConstantSourceNode(context, { offset: 0.0001 })
      room.connect(microphone)
      room.start()
      void context.resume()
      return microphone.stream
    }
    const { createMediaStreamSource } = AudioContext.prototype
    AudioContext.prototype.createMediaStreamSource = function (stream) {
      heard = stream
      return createMediaStreamSource.call(this, stream)
    }
    window.isMicrophoneOpen = () => heard?.getTracks().some(({ readyState }) => readyState === 'live') ?? false
    window.pullMicrophoneOut = () => {
      for (const track of heard?.getTracks() ?? []) {
        track.stop()
        track.dispatchEvent(new Event('ended'))
      }
    }
    window.say = async recording => {
      if (!context || !microphone) return
      await context.resume()
      const voice = context.createBufferSource()
      voice.buffer = await context.decodeAudioData(await (await fetch(recording)).arrayBuffer())
      voice.connect(microphone)
      voice.start()
    }
  })
}

/** Plays one of the speech engine's test recordings as soon as the microphone is open. */
export async function say(page: Page, name: string): Promise<void> {
  const sound = await readFile(new URL(`${name}.mp3`, recordings), 'base64')
  await page.waitForFunction(() => window.isMicrophoneOpen())
  await page.evaluate(recording => window.say(recording), `data:audio/mpeg;base64,${sound}`)
}

/** Says a line of a lesson in Moq's voice, as soon as it is the child's turn. */
export async function repeat(page: Page, line: string): Promise<void> {
  const recording = `/resources/courses/sounds/dialogues/moq_${wordToFileStem(line)}.mp3`
  // The recording is made with its first request, which takes longer than a child's turn.
  await page.evaluate(async address => void (await (await fetch(address)).blob()), recording)
  await page.locator('.listening').waitFor()
  await page.evaluate(address => window.say(address), recording)
}

/** Removes the microphone in the middle of a reading; the next one that the page opens works. */
export async function pullMicrophoneOut(page: Page): Promise<void> {
  await page.waitForFunction(() => window.isMicrophoneOpen())
  await page.evaluate(() => window.pullMicrophoneOut())
}
