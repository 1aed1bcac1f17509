export { chooseDifficulty, chosenDifficulty, difficulties } from './difficulty'
export { piecesIn } from './engine/words'
export { openMicrophone } from './openMicrophone'
export {
  fetchRecording,
  findRecording,
  forgetRecording,
  playLocalRecording,
  recordingsNamed,
  saveRecordingCopy,
} from './recordings'
export type { HeardWord } from './SpeechEvaluator'
export { speechStats } from './SpeechStats'
export { type Reading, startSpeechEvaluation, stopSpeechEvaluation } from './startSpeechEvaluation'
export { readingsToSend, uploadAssessmentRecording, uploadEvaluatedRecording, uploadNameOf } from './voiceUploads'
export { markOf, type WordMark } from './wordMark'
