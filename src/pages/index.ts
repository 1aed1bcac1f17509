export { cardNews } from './cardNews'
export { openCardGame, openWebGame } from './hostedGames'
