export { partLook, partState } from './adventure/partRules'
export { letterNews } from './report/letterNews'
export { Adventure } from './ways/Adventure'
