import { courses, formsInTexts, words } from '../content'

const texts = [
  ...courses.flatMap(course => [...course.patterns, ...course.dialogue]),
  ...words.map(word => word.example),
].map(({ en }) => en)

/** Each word with the other forms in which lessons have it: "go" with "went" and "going". */
export const wordForms = new Map(Object.entries(formsInTexts(words, texts)))
