export type { LessonCharacter, Point } from './LessonCharacter'
export { LessonStage } from './LessonStage'
export type { SpeechBubble } from './SpeechBubble'
export { StageView } from './StageView'
