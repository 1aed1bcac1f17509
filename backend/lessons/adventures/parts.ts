import type { Said } from '../../../design/films/callFilm'
import type { Word } from '../../content'
import type { Adventure } from './Adventure'
import { regions } from './pictures'

/** A clip of Jim's film: its name, and what he says in it. */
interface Clip {
  name: string
  said: Said
}

/** One page of a part: what is shown, and what Jim says beside it. */
export interface Step {
  type: string
  /** Words of the lesson, or names of its pictures and films; several are parted by ";". */
  res?: string
  start?: Clip
  end?: Clip
  /** What Jim says after a right answer: one clip for each thing to find, or several to choose from. */
  right?: readonly Clip[]
  wrong?: Clip
}

const happy = 'speakHappy'
const clip = (name: string, say: string, motion?: string): Clip => ({ name, said: motion ? [say, motion] : say })
const all = (...names: string[]) => names.join(';')
const capital = (text: string) => text.replace(/^./, letter => letter.toUpperCase())

/** The clips about one word. A clip's name always stands for the same words. */
const listen = ({ id, en }: Word) => clip(`word_${id}`, `Listen! … ${capital(en)}! … ${capital(en)}! …`, 'listen')
const recall = ({ id, en }: Word) => clip(`word_${id}`, `Listen! … ${capital(en)}! …`, 'listen')
const find = ({ id, en }: Word) => clip(`find_${id}`, `Listen! … ${capital(en)}!`, 'listen')
const yourTurn = clip('your_turn', 'Your turn!', 'point')
const lookAgain = clip('look_again', 'Look again!', 'point')
const star = clip('star', 'Well done! A star for you!', 'cheer')
const answers = { right: [clip('right', "Yes! That's right!", 'cheer')], wrong: lookAgain }

/** The names of a lesson's pictures and films. */
export const movingPictureOf = ({ id }: Word) => `${id}_moves.webp`
export const pictureOf = ({ id }: Word) => `${id}_there`
export const placePicture = 'place_here'
export const placeToSearch = 'place_evening'
export const talkAt = (index: number) => `talk_${index + 1}`

export function newWords({ here, main, others, words, card }: Adventure): Step[] {
  // The cards are rubbed free in one lesson, and tapped in the next.
  const rubs = card.number % 2 === 1
  return [
    { type: 'greeting', start: clip('hello', `Hello! It's Jim! ${here}`, happy) },
    { type: 'pic', res: placePicture, start: clip('come', 'Look! … Come and see! …', 'point') },
    { type: 'title', res: 'new_words', start: clip('new_words', 'New words!', happy) },
    ...main.flatMap((word): Step[] => [
      {
        type: 'gif',
        res: movingPictureOf(word),
        start: clip(`look_${word.id}`, `Look! … ${words[word.id]} …`, 'point'),
      },
      { type: 'card', res: word.en, start: listen(word) },
    ]),
    { type: 'title', res: rubs ? 'scratch_the_words' : 'click_the_words', start: yourTurn },
    {
      type: rubs ? 'scratch' : 'click',
      res: all(...main.map(({ en }) => en)),
      right: main.map(({ id }) => clip(`found_${id}`, words[id] ?? '', happy)),
    },
    { type: 'title', res: 'extra_words', start: clip('more_words', 'More words!', happy) },
    ...others.map((word): Step => ({ type: 'card', res: word.en, start: listen(word) })),
    { type: 'lesson_end', start: star },
    { type: 'transfer', start: clip('come_with_me', 'Come with me! Come with me!', 'point') },
  ]
}

export function review({ main, others, talks }: Adventure): Step[] {
  return [
    { type: 'title', res: 'review', start: lookAgain },
    ...[...main, ...others].map((word): Step => ({ type: 'card', res: word.en, start: recall(word) })),
    ...talks.map(
      ({ lines }, index): Step => ({
        type: 'video',
        res: talkAt(index),
        start: clip('listen', 'Listen!', 'listen'),
        end: clip(talkAt(index), `${lines.join(' … ')} …`, happy),
      }),
    ),
    { type: 'lesson_end', start: star },
  ]
}

/** Nine questions: six to find, and three to say. */
export function quiz(adventure: Adventure): Step[] {
  const { main, words, say } = adventure
  const [first, second, third] = main
  const sentence = ({ id }: Word) => clip(`its_${id}`, `Listen! … ${words[id]}`, 'listen')
  // What Jim says of the picture is true in one lesson, and wrong in the next.
  const saidWord = adventure.card.number % 2 ? second : third
  return [
    { type: 'title', res: 'quiz_time', start: clip('quiz_time', "It's quiz time!", happy) },
    { type: 'select', res: all(first.en, second.en, third.en), start: find(first), ...answers },
    { type: 'select', res: all(second.en, third.en, first.en), start: find(second), ...answers },
    { type: 'img', res: all(pictureOf(third), pictureOf(first)), start: sentence(third), ...answers },
    { type: 'img', res: all(pictureOf(first), pictureOf(second)), start: sentence(first), ...answers },
    {
      type: 'click_pic',
      res: all(placeToSearch, ...regions(adventure).map(({ name }) => name)),
      start: find(third),
      ...answers,
    },
    {
      type: 'true_false',
      res: all(second.en, `${saidWord === second}`),
      start: clip('yes_or_no', `${words[saidWord.id]} … Yes, or no?`),
      ...answers,
    },
    ...[first, second].map(
      ({ en }): Step => ({ type: 'assess', res: en, start: clip('say_it', 'Say it! Your turn!', 'point'), ...answers }),
    ),
    {
      type: 'assess_txt',
      res: say,
      start: clip('say_sentence', `Listen! … ${say} … Your turn!`, 'listen'),
      ...answers,
    },
    {
      type: 'result',
      right: [
        clip('all', 'Wow! You know it all!', 'cheer'),
        clip('many', 'Good job! You know a lot!', happy),
        clip('some', "Good try! Let's play again!", happy),
      ],
    },
    // This star may have stayed pale where answers were wrong.
    { type: 'lesson_end', start: clip('done', 'Well done! You did it!', 'cheer') },
    {
      type: 'report',
      start: clip('letter', 'Look! A letter for you!', 'point'),
      end: clip('keep', 'It is yours!', happy),
    },
    { type: 'gift', start: clip('presents', 'And presents! Bye-bye!', happy) },
  ]
}
