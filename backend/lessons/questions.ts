import { type Course, type Question, wordsOf } from '../content'
import { partnerAt, pointIn } from './lines'
import { wrongOrders } from './wrongOrders'

const wrongCards = 2

/** What is only heard: the bubble shows an ear in place of the words. */
const heard = { image: 'ear', image_only: true }

/** A question as somebody of the lesson asks it. The right answer stands first. */
export function questionItem(course: Course, question: Question, character = askerOf(course)) {
  const { skill, explain, behind } = question
  return {
    type: 'select',
    character,
    ...asked(question),
    answer_analysis: {
      type: 'dialogue',
      character: behind ? partnerAt(course, behind - 1) : character,
      text: explain.en,
      text_zh: explain.zh,
    },
    skill_type: skill.replace(/^./, letter => letter.toUpperCase()),
    test_point: testPoint(course, question),
  }
}

/** Moq, where he plays along. */
export function askerOf(course: Course): string {
  return course.dialogue.some(({ speaker }) => speaker === 'moq') ? 'moq' : partnerAt(course, course.dialogue.length)
}

function asked({ kind, ask, askZh, say, right, wrong }: Question) {
  if (typeof right !== 'string')
    return { text: 'Which one is right?', tips: askZh, options: [right.join(' '), ...wrongOrders(right)] }
  const answers = [right, ...wrong.slice(0, wrongCards)]
  if (kind === 'picture') return { text: say, ...heard, tips: ask, images: answers }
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
