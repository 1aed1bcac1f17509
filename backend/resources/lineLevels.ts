import { audioStories, courses, levels, pictureBooks, textbooks, words } from '../content'

/** The first level that is meant for a half-year at school. */
const levelAtSchool = (halfYear: string) => levels.find(({ schoolGrade }) => schoolGrade === halfYear)?.id ?? 1

const taught = [
  ...words,
  ...courses,
  ...pictureBooks,
  ...audioStories,
  ...textbooks.map(book => ({ ...book, level: levelAtSchool(book.gradeName + book.volumeName) })),
]

const withoutSigns = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[^a-z\d']+/g, ' ')
    .trim()

function textsIn(part: unknown): string[] {
  // A line with the child's name in it is spoken in pieces, the name apart.
  if (typeof part === 'string') return part.split(/<player>/i).map(withoutSigns)
  return typeof part === 'object' && part !== null ? Object.values(part).flatMap(textsIn) : []
}

const levelByText = new Map<string, number>()
for (const { level, ...part } of taught.toSorted((one, other) => other.level - one.level))
  for (const text of textsIn(part)) levelByText.set(text, level)

/**
 * The level in which a line is first heard. A line that is in no level, such as a child's name, is spoken as for
 * beginners.
 */
export const levelOfLine = (text: string): number => levelByText.get(withoutSigns(text)) ?? 1
