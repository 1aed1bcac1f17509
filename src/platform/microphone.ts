import { watchForeground } from './foreground'
import recorderAddress from './microphoneWorklet?worker&url'

const microphoneRate = 16_000

/** How long a tablet may take to change from one loudspeaker to another. */
const changeMs = 500

interface Hearer {
  /** Called with the next 32 ms: one channel at `microphoneRate`, from -1 to 1. */
  hear(samples: Float32Array, isOn: boolean): void
  /** Called when the microphone was pulled out, or something else has taken it. */
  lose(): void
}

interface Device {
  stream: MediaStream
  context: AudioContext
  source: MediaStreamAudioSourceNode
  hearer?: Hearer
  /**
   * True once the microphone has given some sound since it was opened, as it does even in a silent room, unless another
   * app has it or a parent has switched it off. Some microphones give nothing in each pause.
   */
  isOn: boolean
  lose(): void
}

interface Recorder {
  context: AudioContext
  node: AudioWorkletNode
}

/** Made once, unless it ends by itself: a browser never frees a recorder that has run, nor its audio context. */
let recorder: Promise<Recorder> | undefined
/** The device that the recorder hears now. */
let connected: Device | undefined

/**
 * Opening it takes up to half a second, in which a child has begun to speak: so it is opened ahead, with the screen that
 * will need it, and stays open until everybody has let go. While the app is out of sight it is closed.
 */
class Microphone {
  private holders = 0
  private device?: Promise<Device>
  private stopWatching = () => {}

  /**
   * Opens the microphone ahead. Gives the function that releases it. Whether it could be opened shows when somebody
   * listens.
   */
  open(): () => void {
    if (!this.holders++) this.stopWatching = watchForeground(inFront => (inFront ? this.openAhead() : this.close()))
    this.openAhead()
    let held = true
    return () => {
      if (!held) return
      held = false
      if (--this.holders) return
      this.stopWatching()
      this.close()
    }
  }

  /** Hears what is said from now on. Fails where there is no microphone, or the parent allows none. */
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
  // Without the browser's own clean-up, which makes a reading harder to understand.
  const raw = { echoCancellation: false, noiseSuppression: false, autoGainControl: false }
  const stream = await navigator.mediaDevices.getUserMedia({ audio: { ...raw, channelCount: 1 } })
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
 * Keeps the recorder running. It runs with the loudspeaker: where that is a headset which is switched off, it stands
 * still, or ends for good.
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
