import { friends, storyCast } from '../../design/art'
import { type Course, type Question, wordsOf } from '../content'
import { isNamed, partnerAt, pointIn, readAloud, voiceAt, witnessesOf } from './lines'
import { wrongOrders } from './wrongOrders'

const wrongCards = 2

/** For a sentence that is only heard: the bubble shows an ear in place of the words. */
const onlyHeard = { image: 'ear', image_only: true }

/** How friends who ask after a play move and wait for the answer. None of these moods gives the answer away. */
const manners = [
  { default_action: 'think' },
  { state: 'happy', default_action: 'listen' },
  { default_action: 'look' },
  { state: 'happy' },
]

/** A question as somebody of the lesson asks it. The right answer stands first. */
export function questionItem(course: Course, question: Question) {
  const { kind, skill, right, explain, behind } = question
  const after: Question[] = course.questions.filter(other => !other.behind)
  const turn = after.indexOf(question)
  const manner = manners[turn % manners.length]
  const character = behind ? askerOfStory(course, question) : askerInTurn(course, question, turn)
  if (kind === 'say') return { ...readAloud(course, explain, character), ...manner }
  return {
    type: 'select',
    character,
    ...manner,
    ...fieldsOf(question),
    answer_analysis: {
      type: 'dialogue',
      character: behind ? voiceAt(course, behind - 1) : character,
      text: explain.en,
      text_zh: explain.zh,
      image: kind === 'picture' ? right : undefined,
    },
    skill_type: skill.replace(/^./, letter => letter.toUpperCase()),
    test_point: testPoint(course, question),
  }
}

/** Who asks after the play: its friends take turns, but nobody asks about themselves. */
function askerInTurn(course: Course, { ask, say, right, explain }: Question, turn: number): string {
  const about = [ask, say, right, explain.en].join(' ')
  const askers = askersAfter(course)
  const first = (turn + 1) % askers.length
  const next = [...askers.slice(first), ...askers.slice(0, first)].find(who => !isNamed(who, about))
  return next ?? askerOf(course, about)
}

/** The friends of the play; a guest where there is but one. Who is alone in it takes turns with whoever helps the child there. */
function askersAfter(course: Course): string[] {
  const asked = course.questions.filter(({ behind }) => behind).map(question => askerOfStory(course, question))
  const cast = [...new Set([...course.dialogue.map(({ speaker }) => speaker), ...asked])].filter(
    who => who in storyCast,
  )
  const known = cast.filter(who => who in friends)
  const heard = course.dialogue.map((_, index) => voiceAt(course, index))
  return [known, cast].find(({ length }) => length > 1) ?? [...new Set(heard)]
}

/** Who asks about the story: somebody who is there, or another friend where the question is about all of them. */
function askerOfStory(course: Course, { ask, right, behind }: Question): string {
  const about = `${ask} ${right}`
  const asker = askerOf(course, about, behind)
  if (!isNamed(asker, about)) return asker
  const others = [...course.dialogue.map(({ speaker }) => speaker), ...Object.keys(friends)]
  return others.find(who => who in friends && !isNamed(who, about)) ?? asker
}

/**
 * Who asks a question: Moq where he plays along, or else, if possible, a friend whom it isn't about. About the story,
 * somebody asks who has spoken by then.
 */
export function askerOf(course: Course, about = '', behind?: number): string {
  const speakers = course.dialogue.map(({ speaker }) => speaker)
  const moqOr = speakers.includes('moq') ? 'moq' : partnerAt(course, speakers.length)
  const others = behind ? witnessesOf(course, behind - 1) : speakers
  return [moqOr, ...others].find(who => who !== 'player' && !isNamed(who, about)) ?? moqOr
}

function fieldsOf({ kind, ask, askZh, say, right, wrong }: Question) {
  if (typeof right !== 'string')
    return { text: 'Which one is right?', tips: askZh, options: [right.join(' '), ...wrongOrders(right)] }
  const answers = [right, ...wrong.slice(0, wrongCards)]
  if (kind === 'picture' && say) return { text: say, ...onlyHeard, tips: ask, images: answers }
  if (kind === 'picture') return { text: ask, tips: askZh, images: answers }
  if (kind === 'listen') return { text: say, ...onlyHeard, tips: ask, options: answers }
  return { text: ask, tips: askZh, options: answers }
}

/** The word that a question is about, or else its whole sentence: what becomes a weak point after a wrong answer. */
function testPoint(course: Course, { right, ask, explain, kind }: Question): string {
  const word = wordsOf(course).find(({ id, en, zh }) =>
    kind === 'picture' ? id === right : en === right || (en === ask && zh === right),
  )
  return word?.en ?? pointIn(course, explain.en)
}
