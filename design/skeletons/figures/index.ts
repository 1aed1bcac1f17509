import type { Figure } from '../kit/figure'
import { cloud } from './cloud'
import { guideMascot, mapMascot } from './mascot'

export const figures: Figure[] = [cloud, mapMascot, guideMascot]
