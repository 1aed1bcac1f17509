export { adventureAtHand, type StagePageResult } from './adventure/adventureAtHand'
export { letterNews } from './report/letterNews'
