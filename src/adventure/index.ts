export { Adventure } from './book/Adventure'
export { partLook, partState } from './flow/partRules'
export { letterNews } from './report/letterNews'
