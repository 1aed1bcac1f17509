/*
 * Turns the arguments of a route into those of the game: the round and the session type are read
 * from loosely typed values, `unitID` becomes `unitId`, and the rest passes unchanged.
 */
import { readRound, readSessionType } from '@/words'
import { BeatWordsGame } from './BeatWordsGame'

interface Arguments {
  data: object
  sessionType: string
  packId: number
  stuPackId: number
  courseId: number
  music: string
  totalTime: number
  unitID?: number
  moduleIndex?: number
  totalModuleCount?: number
}

/** The page that a route opens with the rhythm game. */
export class BeatWordsPage extends BeatWordsGame {
  constructor({ data, sessionType, unitID: unitId, ...args }: Arguments) {
    super({ ...args, unitId, data: readRound(data), sessionType: readSessionType(sessionType) })
  }
}
