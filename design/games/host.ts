import { followFingers } from '../../src/platform/fingers'

/** The interface that the app gives every game. A game has no other way out of its frame. */
interface Host {
  handleMessage(channel: string, message?: string): void
  onload?(scene: { path: string; query: string }): void
  readFile(name: string): Promise<ArrayBuffer | undefined>
}
declare const _flApi: Host
declare const cc: { director: { on(event: string, hear: (payload: string) => void): void } }

/** Resolves with the parameters with which the app has opened the game. */
export const opened = new Promise<URLSearchParams>(resolve => {
  _flApi.onload = ({ query }) => resolve(new URLSearchParams(query))
})

/** Calls `act` when the child can't see the game any more. */
export const whenHidden = (act: () => void): void => cc.director.on('hidden', act)

export interface Card {
  name: string
  nameZh?: string
  imageUri: string
}

/** Asks the app for something; the answer comes as an event. */
function ask(channel: string, event: string, message?: string): Promise<Card[]> {
  return new Promise(resolve => {
    cc.director.on(event, payload => resolve(payload ? JSON.parse(payload) : []))
    _flApi.handleMessage(channel, message)
  })
}

export const gameCards = () => ask('getQyvKivGameCard', 'qyvKivGameCard')
export const cardsInBox = (size: number) => ask('getCardBoxPage', 'cardBoxPage', JSON.stringify({ page: 0, size }))

const pictures = new Map<string, Promise<string>>()

/** A card's picture as a CSS value; "none" for a card without a picture. */
function pictureOf({ imageUri }: Card): Promise<string> {
  let picture = pictures.get(imageUri)
  if (!picture) {
    picture = _flApi
      .readFile(imageUri)
      .then(bytes => (bytes ? `url("${URL.createObjectURL(new Blob([bytes], { type: 'image/webp' }))}")` : 'none'))
    pictures.set(imageUri, picture)
  }
  return picture
}

export function picture(card: Card, className: string): HTMLElement {
  const frame = element(`picture ${className}`)
  void pictureOf(card).then(image => {
    frame.style.backgroundImage = image
  })
  return frame
}

const timeoutMs = 6000

/**
 * Resolves when these cards and all fonts can be shown. On a slow line it doesn't wait for the last pictures, which
 * come later.
 */
export const drawn = (cards: readonly Card[]): Promise<unknown> =>
  Promise.race([
    Promise.allSettled([...cards.map(pictureOf), ...Array.from(document.fonts, letters => letters.load())]),
    new Promise(resolve => setTimeout(resolve, timeoutMs)),
  ])

/** Tells the app that the first scene is ready: only now does the child see the game. */
export const appear = (): void => _flApi.handleMessage('appear')

followFingers()

const sound = new AudioContext()
/** A browser that doesn't count the taps before the game was opened allows sound from the first tap in the game on. */
addEventListener('pointerdown', () => void sound.resume(), { capture: true })

const voices = new Map<string, Promise<AudioBuffer | undefined>>()
let speaking: AudioBufferSourceNode | undefined
let asked = 0

/** Says a card's word. Where the sound comes so late that another card was asked for meanwhile, it isn't played. */
export async function say({ name }: Card): Promise<void> {
  const call = ++asked
  const file = `${name}.mp3`
  const voice = voices.get(file) ?? _flApi.readFile(file).then(bytes => bytes && sound.decodeAudioData(bytes))
  voices.set(file, voice)
  const buffer = await voice.catch(() => undefined)
  if (!buffer || call !== asked) return
  speaking?.stop()
  speaking = sound.createBufferSource()
  speaking.buffer = buffer
  speaking.connect(sound.destination)
  speaking.start()
}

/** Plays short notes one after the other, for sounds such as a catch, a splash or a hop. */
export function play(
  notes: readonly number[],
  { volume = 0.12, seconds = 0.1, kind = 'triangle' as OscillatorType } = {},
): void {
  for (const [index, frequency] of notes.entries()) {
    const start = sound.currentTime + index * seconds
    const loudness = sound.createGain()
    loudness.gain.setValueAtTime(volume, start)
    loudness.gain.exponentialRampToValueAtTime(0.001, start + 2.4 * seconds)
    const note = sound.createOscillator()
    note.type = kind
    note.frequency.value = frequency
    note.connect(loudness).connect(sound.destination)
    note.start(start)
    note.stop(start + 2.4 * seconds)
  }
}

/** Ends the game. A child who leaves early has no score. */
export function leave(score = -1): void {
  _flApi.handleMessage('resultCallBack', JSON.stringify({ score }))
  _flApi.handleMessage('cocosDispose')
}

const height = 1242

/** Scales the stage to the screen: it always has this height, and is as wide as the screen. */
export function fitStage(stage: HTMLElement): { width: number } {
  const size = { width: 0 }
  const fill = () => {
    // A busy tablet may run a frame before the game has a size.
    if (!innerHeight) return
    const scale = innerHeight / height
    size.width = innerWidth / scale
    stage.style.width = `${size.width}px`
    stage.style.height = `${height}px`
    stage.style.transform = `scale(${scale})`
  }
  // The first size of all causes no "resize" event.
  new ResizeObserver(fill).observe(document.documentElement)
  fill()
  return size
}

export function element<Kind extends keyof HTMLElementTagNameMap = 'div'>(
  className: string,
  { tag, text, tap }: { tag?: Kind; text?: string; tap?: () => void } = {},
  ...inside: (Node | false | undefined)[]
): HTMLElement {
  const made = document.createElement(tag ?? (tap ? 'button' : 'div'))
  made.className = className
  if (text !== undefined) made.textContent = text
  if (tap) made.onclick = tap
  made.append(...inside.filter(node => node instanceof Node))
  return made
}
