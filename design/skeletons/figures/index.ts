import type { Figure } from '../kit/figure'
import { book } from './book'
import { scratchHint, starBurst, tapHint } from './cardEffects'
import { certificate, lessonMedal, welcomeFireworks } from './celebrations'
import { cloud } from './cloud'
import { letterEnvelope, letterSeal } from './letter'
import { firstRunMascot, guideMascot, mapMascot } from './mascot'
import { boom, frozen, hammer, moleCard } from './moleGame'
import { bookShelfStar, episodeUnlock, ringingPhone, speakingChild, wayBack } from './olderScreens'
import { reviewPartner, storePartner } from './partners'
import { rewardPuzzle } from './puzzle'
import { drumPrompt, feedback, microphone, pictureAbove, tooltip, voiceTip, wordCard } from './rhythmGame'
import { roles } from './roles'
import { sectionTitles } from './sections'
import { lessonStar, levelTestStar, resultStar } from './stars'

export const figures: Figure[] = [
  cloud,
  mapMascot,
  guideMascot,
  storePartner,
  reviewPartner,
  levelTestStar,
  lessonStar,
  tapHint,
  scratchHint,
  starBurst,
  book,
  firstRunMascot,
  rewardPuzzle,
  sectionTitles,
  resultStar,
  letterEnvelope,
  letterSeal,
  episodeUnlock,
  speakingChild,
  ringingPhone,
  bookShelfStar,
  wayBack,
  lessonMedal,
  welcomeFireworks,
  certificate,
  wordCard,
  feedback,
  drumPrompt,
  voiceTip,
  tooltip,
  microphone,
  pictureAbove,
  moleCard,
  hammer,
  boom,
  frozen,
  ...roles,
]
