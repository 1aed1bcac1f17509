export { openMicrophone } from './openMicrophone'
export type { HeardWord } from './SpeechEvaluator'
export { speechStats } from './SpeechStats'
export { type Reading, type ReadingOptions, startSpeechEvaluation, stopSpeechEvaluation } from './startSpeechEvaluation'
