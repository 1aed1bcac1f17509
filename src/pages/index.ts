export { openCardGame, openWebGame } from './hostedGames'
