import { hostChannel } from './hostChannel'

/**
 * How the app talks to an engine that hears and scores a reading. Both sides call by name; what the engine tells comes as
 * JSON text in `result`.
 */
export interface SpeechEngineChannel {
  invoke(method: string, args: Record<string, unknown>): Promise<unknown>
  /** Calls from the engine; there is one listener. */
  onCall(listener: (method: string, args: unknown) => void): void
}

/** The engine that the host may have rented. Its secret stays with the host. */
export const hostSpeechEngine = (): SpeechEngineChannel | undefined => hostChannel.speechEngine
