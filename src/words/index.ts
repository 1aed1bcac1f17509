export { type GameLaunch, launchBeatWordsGame } from './game/launchBeatWordsGame'
