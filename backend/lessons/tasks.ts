import { type Course, wordsOf } from '../content'

const wordsShown = 4

/** The items before and after a lesson, in which the teacher says what is to be done, and how it went. */
export function taskSections(course: Course) {
  const { task } = course
  const all = wordsOf(course)
  const newWords = [...all.filter(word => word.picture), ...all.filter(word => !word.picture)].slice(0, wordsShown)
  return {
    task_dialog: says([`${task.en}!`, `${task.zh}！`]),
    vocab_dialog: {
      new_vocab: newWords.map(word => word.en),
      images: newWords.map(word => word.id),
      ...says(['Look! These are new words.', '看！这些是新单词。'], ...newWords.map(({ en, zh }): Said => [en, zh])),
    },
    sentence_dialog: { sentence: task.keySentence, ...says([task.keySentence, task.keySentenceZh]) },
    tasklist_dialog: says(['This is your list. Can you do it?', '这是你的任务单。你能完成吗？']),
    launch_dialog: says(["Are you ready? Let's go!", '准备好了吗？出发！']),
    sucess_report: says(['Well done! You can do all of it!', '真棒！你全都学会了！']),
    missing_report: {
      scripts: [
        {
          ...line("Good work! Let's say this again. <WrongWords>", '做得好！我们再说一遍。'),
          text2: "Good work! Let's say these again. <WrongWords>",
        },
      ],
    },
  }
}

type Said = [en: string, zh: string]

const says = (...lines: Said[]) => ({ scripts: lines.map(([en, zh]) => line(en, zh)) })
const line = (text: string, text_zh: string) => ({ type: 'dialogue', character: 'davodi', text, text_zh })
