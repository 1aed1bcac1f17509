import type { LetterReport } from '../letter/LetterReport'
import { builtInTrialLesson } from './builtInTrialLesson'

/** The trial lesson's letter is always the same. */
export const trialReport: LetterReport = {
  score: 4,
  cardList: builtInTrialLesson.cardList ?? [],
  sentenceList: [{ sentence: 'What is it?' }, { sentence: "It's a..." }],
  rewordList: [
    { type: 'audio', name: 'How Old Are You?', coverImageUri: 'audio/coverImageUri/1/1598338357629/U1.png' },
    { type: 'pictureBook', name: 'Hello Friends!', coverImageUri: 'FkZBaxF_pTFOVbPfytzX5gyJt6Zr' },
  ],
}
