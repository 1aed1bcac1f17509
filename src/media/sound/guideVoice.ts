import { OneVoice } from './OneVoice'

/** The voice in which Moq speaks about a page on which he isn't seen. */
export const guideVoice = new OneVoice()
