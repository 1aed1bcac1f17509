import { hostChannel } from './hostChannel'

/**
 * The channel between the app and a speech engine, which records and scores readings. Both sides call functions by
 * name; the engine's results come as JSON text in `result`.
 */
export interface SpeechEngineChannel {
  invoke(method: string, args: Record<string, unknown>): Promise<unknown>
  /** Sets the one listener for calls from the engine. */
  onCall(listener: (method: string, args: unknown) => void): void
}

/** The speech engine of the host, where it has one. The engine's secret key stays with the host. */
export const hostSpeechEngine = (): SpeechEngineChannel | undefined => hostChannel.speechEngine
