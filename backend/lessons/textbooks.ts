import { words as allWords, type TextbookUnit, type Word, wrongCards } from '../content'
import { couldBe, isUnmistakable, wrongWords } from '../words/questions'
import { saidLine } from './lines'

/** A dialogue for dubbing: the child can lend its voice to everybody in it. */
export const dialogueToDub = ({ scene, title, things, lines }: TextbookUnit['dialogues'][number]) => [
  { type: 'scene', name: scene, title, things },
  ...lines.map(saidLine),
]

/** How many words are shown before one of them is asked. */
const inARow = 3

/** Moq shows words and says them, and the child says each after him. */
export function wordStudy(words: Word[]): object[] {
  const items: object[] = []
  for (let turn = 0; turn * inARow < words.length; turn++) {
    const group = words.slice(turn * inARow, (turn + 1) * inARow)
    items.push(...group.map(sayAfterMoq))
    if (group.length === inARow) items.push(questionAbout(words, group, turn))
  }
  return items
}

function sayAfterMoq({ id, en, zh }: Word) {
  const line = { character: 'moq', text: en, text_zh: zh }
  return {
    type: 'assess',
    ...line,
    image: id,
    assess_text: en,
    feedback: [[{ type: 'dialogue', ...line }]],
    skill_type: 'Speaking',
    test_point: en,
  }
}

const clearCards = allWords.filter(isUnmistakable)
/** The words whose cards may stand beside a question: the unit's own, and those that are learnt no later. */
const cardsUpTo = (level: number, unit: Word[]) =>
  clearCards.filter(card => unit.includes(card) || (card.level <= level && card.picture))

/** The question for a word: with its picture where that can't be mistaken, otherwise with its meaning. */
function questionAbout(unit: Word[], group: Word[], turn: number) {
  const clear = group.filter(isUnmistakable)
  const askedWord = clear[turn % clear.length] ?? group[turn % group.length]!
  const others = clear.length
    ? wrongCards(askedWord, cardsUpTo(askedWord.level, unit), card => unit.includes(card))
    : [...group.filter(word => word !== askedWord && !couldBe(askedWord, word)), ...wrongWords(askedWord, turn)]
  const answers = [askedWord, ...new Set(others)].slice(0, inARow)
  return {
    type: 'select',
    character: 'moq',
    text: askedWord.en,
    image: 'ear',
    image_only: true,
    ...(clear.length
      ? { tips: '听一听，选出正确的图片。', images: answers.map(({ id }) => id) }
      : { tips: '听一听，选出正确的意思。', options: answers.map(({ zh }) => zh) }),
    answer_analysis: {
      type: 'dialogue',
      character: 'moq',
      text: askedWord.en,
      text_zh: askedWord.zh,
      image: askedWord.id,
    },
    skill_type: 'Listening',
    test_point: askedWord.en,
  }
}
