import { watchForeground } from './foreground'
import recorderAddress from './microphoneWorklet?worker&url'

const microphoneRate = 16_000

/** How long a tablet may take to switch to another loudspeaker, in milliseconds. */
const changeMs = 500

interface Hearer {
  /** Called with each piece of 32 ms: one channel at `microphoneRate`, samples from -1 to 1. */
  hear(samples: Float32Array, isOn: boolean): void
  /** Called when the microphone was pulled out, or another app has taken it. */
  lose(): void
}

interface Device {
  stream: MediaStream
  context: AudioContext
  source: MediaStreamAudioSourceNode
  hearer?: Hearer
  /**
   * True once the microphone has given some sound since it was opened. Even a silent room gives some, unless another
   * app has the microphone or a parent has switched it off. Some microphones give nothing in each pause.
   */
  isOn: boolean
  lose(): void
}

interface Recorder {
  context: AudioContext
  node: AudioWorkletNode
}

/** The recorder, which is made only once: a browser never frees a recorder that has run, nor its audio context. */
let recorder: Promise<Recorder> | undefined
/** The device from which the recorder gets its sound now. */
let connected: Device | undefined

/**
 * The device's microphone. Opening it takes up to half a second, in which a child may begin to speak. So each screen
 * that needs it opens it in advance, and it stays open until all of them have released it. While the app is out of
 * sight it is closed.
 */
class Microphone {
  private holders = 0
  private device?: Promise<Device>
  private stopWatching = () => {}

  /** Opens the microphone in advance. Gives the function that releases it. A failure is only reported by `listen`. */
  open(): () => void {
    if (this.holders === 0) {
      this.stopWatching = watchForeground(inFront => {
        if (inFront) this.openAhead()
        else this.close()
      })
    }
    this.holders++
    this.openAhead()
    let isHeld = true
    return () => {
      if (!isHeld) return
      isHeld = false
      this.holders--
      if (this.holders > 0) return
      this.stopWatching()
      this.close()
    }
  }

  /** Passes on the sound from now on. Fails where there is no microphone, or the parent doesn't allow it. */
  async listen(hearer: Hearer): Promise<() => void> {
    const letGo = this.open()
    try {
      const device = await this.opened()
      void device.context.resume()
      device.hearer = hearer
      return () => {
        if (device.hearer === hearer) device.hearer = undefined
        letGo()
      }
    } catch (error) {
      letGo()
      throw error
    }
  }

  private openAhead(): void {
    this.opened().catch(() => {})
  }

  private opened(): Promise<Device> {
    if (!this.device) {
      const opening = openDevice(hearer => {
        if (this.device === opening) this.close()
        hearer?.lose()
      })
      this.device = opening
      opening.catch(() => {
        if (this.device === opening) this.device = undefined
      })
    }
    return this.device
  }

  private close(): void {
    const closing = this.device
    this.device = undefined
    closing?.then(closeDevice, () => {})
  }
}

async function openDevice(onLost: (hearer?: Hearer) => void): Promise<Device> {
  // The browser's noise filters are switched off, since they make a reading harder to understand.
  const stream = await navigator.mediaDevices.getUserMedia({
    audio: { echoCancellation: false, noiseSuppression: false, autoGainControl: false, channelCount: 1 },
  })
  try {
    const [track] = stream.getAudioTracks()
    if (!track || track.muted) throw new DOMException('another app has the microphone', 'NotReadableError')
    recorder ??= makeRecorder().catch(error => {
      recorder = undefined
      throw error
    })
    const { context, node } = await recorder
    const lose = () => onLost(device.hearer)
    const device: Device = { stream, context, source: context.createMediaStreamSource(stream), isOn: false, lose }
    node.port.onmessage = ({ data }: MessageEvent<Float32Array>) => {
      // The beginning of the first piece may be left from the last time.
      device.isOn ||= data.at(-1) !== 0
      device.hearer?.hear(data, device.isOn)
    }
    device.source.connect(node)
    connected = device
    void context.resume()
    track.onended = lose
    track.onmute = lose
    return device
  } catch (error) {
    stop(stream)
    throw error
  }
}

async function makeRecorder(): Promise<Recorder> {
  const context = new AudioContext({ sampleRate: microphoneRate })
  context.onstatechange = () => {
    if (context.state === 'closed') recorder = undefined
    setTimeout(() => keepRunning(context), changeMs)
  }
  await context.audioWorklet.addModule(recorderAddress)
  return { context, node: new AudioWorkletNode(context, 'recorder', { numberOfOutputs: 0, channelCount: 1 }) }
}

/**
 * Keeps the recorder running. It depends on the loudspeaker: where a headset is switched off, the recorder pauses or
 * ends for good.
 */
function keepRunning(context: AudioContext): void {
  if (connected?.context !== context) return
  if (context.state === 'closed') connected.lose()
  else context.resume().catch(() => {})
}

function closeDevice(device: Device): void {
  const { stream, source, context } = device
  stop(stream)
  source.disconnect()
  if (connected !== device) return
  connected = undefined
  if (context.state !== 'closed') void context.suspend()
}

function stop(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop()
}

export const microphone = new Microphone()
