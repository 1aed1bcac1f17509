export { letterNews } from './report/letterNews'
