import { type Course, wordsOf } from '../content'
import { asSpoken, type Heard, heardIn } from '../lessons/heard'
import { askedItem, keySentenceOf, questionsOf } from '../lessons/questionBank'
import { lessonScript } from '../lessons/script'
import { asSaid } from './asSaid'
import { packed } from './making'
import type { Recipe } from './Shelf'
import { letterTimes, speak, voiceOf } from './speech'
import { wordsSaidIn } from './spokenWords'

/**
 * The recipe for a file of a lesson: its script, the words that can be picked in it, or the times when its letters are
 * heard.
 */
export function lessonRecipe(course: Course, part: string | undefined): Recipe {
  if (part === 'words')
    return packed(
      wordsSaidIn(
        heardIn(lessonScript(course)).map(({ text }) => text),
        wordsOf(course),
      ),
    )
  return part === 'align' ? alignment(heardIn(lessonScript(course))) : packed(scriptSource(course, part))
}

/** The lesson's script before it is published, for developers. */
export const scriptSource = (course: Course, part: string | undefined) =>
  part === 'lt' ? courseReview(course) : lessonScript(course)

/** All questions about the course that can be asked without its story. */
function courseReview(course: Course) {
  const asked = [...questionsOf(course), keySentenceOf(course)]
  return { course_title: course.title, scripts: asked.map(askedItem).filter(item => item !== undefined) }
}

function alignment(heard: Heard[]): Recipe {
  const lines = [...new Map(heard.map(line => [`${line.speaker} ${line.text}`, line])).values()]
  return {
    from: JSON.stringify([
      'heard at',
      ...lines.map(({ speaker, text }) => [speaker, voiceOf(speaker, text), text, asSaid(text)]),
    ]),
    make: async () => {
      const table: Record<string, Record<string, number[]>> = {}
      const time = async (line: Heard) => {
        const times = await timesOf(line)
        table[line.speaker] = { ...table[line.speaker], [line.text]: times }
      }
      await Promise.all(lines.map(time))
      return packed(table).make()
    },
  }
}

/**
 * The times when each letter of a line is heard. The child's name takes no time here: how long it is, is only known on
 * the device.
 */
async function timesOf({ speaker, text }: Heard): Promise<number[]> {
  const times: number[] = []
  let from = 0
  for (const piece of text.split(/(<player>)/i)) {
    const silent = /^<player>$/i.test(piece) || !/[a-z\d]/i.test(piece)
    const speech = silent ? undefined : await speak(asSpoken(piece), speaker)
    const own = speech ? letterTimes(piece, speech) : Array.from(piece, () => 0)
    times.push(...own.map(time => Number((from + time).toFixed(3))))
    from += speech?.seconds ?? 0
  }
  return times
}
