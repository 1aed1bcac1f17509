export { type GameLaunch, launchBeatWordsGame } from './game/launchBeatWordsGame'
export {
  collectLessonScripts,
  type GameSubject,
  type Round,
  readRound,
  reportLastRound,
  requestRound,
  type SessionType,
} from './game/roundApi'
