export { gameSpeaker, launchBeatWordsGame } from './game/launchBeatWordsGame'
export {
  collectLessonScripts,
  draftRound,
  type GameSubject,
  type Round,
  readRound,
  readSessionType,
  reportRound,
} from './game/roundApi'
export { PickedWords, type SaidLine } from './picking/PickedWords'
export { Drum, PickedWordsLayer } from './picking/PickedWordsLayer'
