import type { Figure } from '../kit/figure'
import { book } from './book'
import { scratchHint, starBurst, tapHint, waitingStar } from './cardEffects'
import { cloud } from './cloud'
import { levelSwitcher } from './levelSwitcher'
import { firstRunMascot, guideMascot, mapMascot } from './mascot'
import { friendCardPartner, reviewFox, reviewLumo, storePartner } from './partners'

import { rewardPuzzle } from './puzzle'
import { gameStars, lessonStar, levelTestStar } from './stars'

export const figures: Figure[] = [
  cloud,
  mapMascot,
  guideMascot,
  storePartner,
  friendCardPartner,
  reviewFox,
  reviewLumo,
  levelTestStar,
  lessonStar,
  gameStars,
  tapHint,
  scratchHint,
  starBurst,
  waitingStar,
  levelSwitcher,
  book,
  firstRunMascot,
  rewardPuzzle,
]
