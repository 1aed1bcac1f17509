import { OneVoice } from './OneVoice'

/** For what Moq says of a page, without a view of his own there. */
export const guideVoice = new OneVoice()
