import type { HostChannel } from '../src/platform/hostChannel'
import type { MediaButton } from '../src/platform/mediaControls'

/**
 * Connects the app to the Android shell, before anything else runs. A web view can only pass texts: each call is a
 * prompt that the shell answers unseen, and later it calls `moqAnswer` or `moqFail` (android/…/Host.java).
 */
declare global {
  var moqAnswer: (id: number, value: unknown) => void
  var moqFail: (id: number, reason: string) => void
  var moqCall: (method: string, args: unknown) => void
}

interface Waiting {
  resolve(value: unknown): void
  reject(failure: Error): void
}
const waiting = new Map<number, Waiting>()
let calls = 0

function ask<Answer>(call: string, ...args: unknown[]): Promise<Answer> {
  const id = ++calls
  const answer = new Promise<unknown>((resolve, reject) => waiting.set(id, { resolve, reject }))
  prompt(`moqHost ${id} ${call}`, JSON.stringify(args))
  // The answer needs no check, as the shell and the app come in one package.
  return answer as Promise<Answer>
}

function take(id: number): Waiting | undefined {
  const found = waiting.get(id)
  waiting.delete(id)
  return found
}

globalThis.moqAnswer = (id, value) => take(id)?.resolve(value)
globalThis.moqFail = (id, reason) => take(id)?.reject(new Error(reason))

let answerApp: Parameters<HostChannel['onCall']>[0] = () => true
let pressed: (button: MediaButton, position: number) => void = () => {}
globalThis.moqCall = (method, args) => {
  if (method === 'mediaButton') {
    const { button, position } = args as { button: MediaButton; position: number }
    pressed(button, position)
  } else {
    answerApp(method, args)
  }
}

async function asText(content: Blob): Promise<string> {
  const reader = new FileReader()
  reader.readAsDataURL(content)
  await new Promise(done => reader.addEventListener('load', done))
  return `${reader.result}`.replace(/^.*,/, '')
}

globalThis.moqHost = {
  isStarted: async () => true,
  getChannel: () => ask('getChannel'),
  isDisableImpeller: async () => false,
  getIntentData: () => ask('getIntentData'),
  onCall(answer) {
    answerApp = answer
  },
  deviceInfo: () => ask('deviceInfo'),
  display: {
    modes: () => ask('modes'),
    setMode: id => ask('setMode', id),
    activeMode: () => ask('activeMode'),
    immersive: () => void ask('immersive'),
    hold: orientation => ask('hold', orientation),
    keepAwake: isAwake => void ask('keepAwake', isAwake),
  },
  permissions: {
    status: kind => ask('permission', kind),
    request: kind => ask('requestPermission', kind),
    openSettings: () => void ask('openSettings'),
  },
  appProcess: {
    restart: () => ask('restart'),
    exit: () => ask('exit'),
    canOpen: address => ask('canOpen', address),
    open: address => ask('open', address),
  },
  photoAlbum: {
    // Up to Android 9, saving fails until the parent has allowed it.
    save: async (picture, name) =>
      ask<boolean>('savePicture', name, picture.type, await asText(picture)).catch(() => false),
  },
  voice: {
    speak: text => ask('speak', text),
    stop: () => void ask('hush'),
  },
  mediaControls: {
    start: settings => void ask('startMedia', settings),
    show: item => void ask('showMedia', item ?? null),
    tell: ({ playing, position, duration }) => void ask('tellMedia', { playing, position, duration }),
    onButton(listener) {
      pressed = listener
    },
  },
}
