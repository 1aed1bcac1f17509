export { cardNews } from './cardNews'
export { openStudentCardGame, openWebGame } from './hostedGames'
