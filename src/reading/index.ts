export { openPictureBook } from './openPictureBook'
