import type { Figure } from '../kit/figure'
import { cloud } from './cloud'
import { guideMascot, mapMascot } from './mascot'
import { friendCardPartner, reviewFox, reviewLumo, storePartner } from './partners'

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
]
