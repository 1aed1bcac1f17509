export { adventureAtHand, type StagePageResult } from './adventure/adventureAtHand'
export { type Arrival, type FinishedPart, finishAdventurePart } from './adventure/finishAdventurePart'
export { letterNews } from './report/letterNews'
