import { noteAsked } from './outside'

interface SharedLink {
  title: string
  description?: string
  address: string
  /** The small picture beside the link's text. */
  picture: Blob
  to: 'chat' | 'moments'
}

/** The chat app that parents use: sign-in, sharing, customer service. */
interface ChatApp {
  start(): Promise<void>
  installed(): Promise<boolean>
  /** Asks the parent for the code with which the server signs them in. */
  signIn(): Promise<string | undefined>
  /** Sends a link to one chat, or to all friends. */
  share(content: SharedLink): Promise<boolean>
  /** Sends a picture to one chat, or to all friends. */
  sharePicture(picture: Blob, to: 'chat' | 'moments'): Promise<boolean>
  openMiniProgram(id: string, path: string): Promise<boolean>
  openCustomerService(address: string): Promise<boolean>
}

function missing(call: string) {
  return async (...args: unknown[]) => {
    noteAsked('chat app', call, args)
    return false
  }
}

export const chatApp: ChatApp = {
  start: async () => noteAsked('chat app', 'start'),
  installed: async () => false,
  async signIn() {
    noteAsked('chat app', 'signIn')
    return undefined
  },
  share: missing('share'),
  sharePicture: missing('sharePicture'),
  openMiniProgram: missing('openMiniProgram'),
  openCustomerService: missing('openCustomerService'),
}
