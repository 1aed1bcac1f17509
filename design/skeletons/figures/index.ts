import type { Figure } from '../kit/figure'
import { cloud } from './cloud'
import { mascot } from './mascot'

export const figures: Figure[] = [cloud, mascot]
