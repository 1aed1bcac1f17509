export { openStudyNotes } from './openStudyNotes'
