export { cardNews } from './cardNews'
export { openStudentCardGame, openWebGame } from './hostedGames'
export { openActivitiesCenter } from './web/openActivitiesCenter'
