import { type Course, type Question, wordsOf } from '../content'
import { partnerAt, pointIn, readAloud } from './lines'
import { wrongOrders } from './wrongOrders'

const wrongCards = 2

/** What is only heard: the bubble shows an ear in place of the words. */
const heard = { image: 'ear', image_only: true }

/** A question as somebody of the lesson asks it. The right answer stands first. */
export function questionItem(course: Course, question: Question) {
  const { kind, skill, right, explain, behind } = question
  const character = askerOf(course, question)
  if (kind === 'say') return readAloud(course, explain, character)
  return {
    type: 'select',
    character,
    ...asked(question),
    answer_analysis: {
      type: 'dialogue',
      character: behind ? partnerAt(course, behind - 1) : character,
      text: explain.en,
      text_zh: explain.zh,
      ...(kind === 'picture' && { image: right }),
    },
    skill_type: skill.replace(/^./, letter => letter.toUpperCase()),
    test_point: testPoint(course, question),
  }
}

/** Moq, where he plays along. About the story asks who has spoken by then and isn't asked about, if there is anybody. */
export function askerOf(course: Course, { behind, ask, right }: Partial<Question> = {}): string {
  const speakers = course.dialogue.map(({ speaker }) => speaker)
  const moqOr = speakers.includes('moq') ? 'moq' : partnerAt(course, speakers.length)
  if (!behind) return moqOr
  const isMeant = (who: string) => new RegExp(`\\b${who.replace('-', '.')}\\b`, 'i').test(`${ask} ${right}`)
  return [moqOr, ...speakers.slice(0, behind)].find(who => who !== 'player' && !isMeant(who)) ?? moqOr
}

function asked({ kind, ask, askZh, say, right, wrong }: Question) {
  if (typeof right !== 'string')
    return { text: 'Which one is right?', tips: askZh, options: [right.join(' '), ...wrongOrders(right)] }
  const answers = [right, ...wrong.slice(0, wrongCards)]
  if (kind === 'picture')
    return { ...(say ? { text: say, ...heard, tips: ask } : { text: ask, tips: askZh }), images: answers }
  if (kind === 'listen') return { text: say, ...heard, tips: ask, options: answers }
  return { text: ask, tips: askZh, options: answers }
}

/** The word that the question is about, or the whole sentence. */
function testPoint(course: Course, { right, ask, explain, kind }: Question): string {
  const word = wordsOf(course).find(({ id, en, zh }) =>
    kind === 'picture' ? id === right : en === right || (en === ask && zh === right),
  )
  return word?.en ?? pointIn(course, explain.en)
}
