export { type GameLaunch, launchBeatWordsGame } from './game/launchBeatWordsGame'
export {
  collectLessonScripts,
  type GameSubject,
  type Round,
  readRound,
  requestRound,
  type SessionType,
} from './game/roundApi'
