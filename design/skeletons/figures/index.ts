import type { Figure } from '../kit/figure'
import { book } from './book'
import { scratchHint, starBurst, tapHint, waitingStar } from './cardEffects'
import { cloud } from './cloud'
import { letterEnvelope, letterSeal } from './letter'
import { firstRunMascot, guideMascot, mapMascot } from './mascot'
import { boom, frozen, hammer, moleCard } from './moleGame'
import {
  bookShelfStar,
  collection,
  episodeUnlock,
  loginShelfStar,
  ringingPhone,
  speakingChild,
  wayBack,
  welcomeFireworks,
} from './olderScreens'
import { friendCardPartner, reviewPartner, storePartner } from './partners'
import { rewardPuzzle } from './puzzle'
import { bothRewards, gemReward, lessonMedal, magicReward, resultStar } from './rewards'
import { drumPrompt, feedback, microphone, pictureAbove, tooltip, voiceTip, wordCard } from './rhythmGame'
import { roles } from './roles'
import { sectionTitles } from './sections'
import { gameStars, lessonStar, levelTestStar } from './stars'

export const figures: Figure[] = [
  cloud,
  mapMascot,
  guideMascot,
  storePartner,
  friendCardPartner,
  reviewPartner,
  levelTestStar,
  lessonStar,
  gameStars,
  tapHint,
  scratchHint,
  starBurst,
  waitingStar,
  book,
  firstRunMascot,
  rewardPuzzle,
  sectionTitles,
  lessonMedal,
  resultStar,
  gemReward,
  magicReward,
  bothRewards,
  letterEnvelope,
  letterSeal,
  welcomeFireworks,
  episodeUnlock,
  collection,
  speakingChild,
  ringingPhone,
  bookShelfStar,
  loginShelfStar,
  wayBack,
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
