export { letterNews } from './report/letterNews'
export { Adventure } from './ways/Adventure'
export { partLook, partStar, partState, scoreOf } from './ways/partRules'
