import type { Figure } from '../kit/figure'
import { cloud } from './cloud'
import { guideMascot, mapMascot } from './mascot'
import { friendCardPartner, reviewFox, reviewLumo, storePartner } from './partners'

export const figures: Figure[] = [cloud, mapMascot, guideMascot, storePartner, friendCardPartner, reviewFox, reviewLumo]
