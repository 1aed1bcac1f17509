import { type Course, type Question, wordsOf } from '../content'
import { isNamed, partnerAt, pointIn, readAloud, voiceAt, witnessesOf } from './lines'
import { wrongOrders } from './wrongOrders'

const wrongCards = 2

/** What is only heard: the bubble shows an ear in place of the words. */
const heard = { image: 'ear', image_only: true }

/** A question as somebody of the lesson asks it. The right answer stands first. */
export function questionItem(course: Course, question: Question) {
  const { kind, skill, ask, say, right, explain, behind } = question
  if (kind === 'say') return readAloud(course, explain, askerOf(course, explain.en))
  const character = askerOf(course, behind ? `${ask} ${right}` : say, behind)
  return {
    type: 'select',
    character,
    ...asked(question),
    answer_analysis: {
      type: 'dialogue',
      character: behind ? voiceAt(course, behind - 1) : character,
      text: explain.en,
      text_zh: explain.zh,
      ...(kind === 'picture' && { image: right }),
    },
    skill_type: skill.replace(/^./, letter => letter.toUpperCase()),
    test_point: testPoint(course, question),
  }
}

/** Moq, where he plays along; if possible somebody whom it isn't about. About the story asks who has spoken by then. */
export function askerOf(course: Course, about = '', behind?: number): string {
  const speakers = course.dialogue.map(({ speaker }) => speaker)
  const moqOr = speakers.includes('moq') ? 'moq' : partnerAt(course, speakers.length)
  const others = behind ? witnessesOf(course, behind - 1) : speakers
  return [moqOr, ...others].find(who => who !== 'player' && !isNamed(who, about)) ?? moqOr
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
