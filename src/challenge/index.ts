export { type ChallengeMonth, fetchThisMonth } from './challengeApi'
