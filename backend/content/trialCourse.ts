import type { Course } from '.'

const hears = (id: string, say: string, zh: string, behind: number) => ({
  id,
  kind: 'picture' as const,
  skill: 'listening',
  ask: '听一听，选出正确的图片。',
  behind,
  say,
  right: id,
  wrong: ['tiger', 'monkey', 'parrot'].filter(other => other !== id),
  explain: { en: say, zh },
})

/** The play of the trial lesson: at the fair, a parrot repeats what the others say. */
export const trialCourse: Course = {
  id: 'trial',
  level: 1,
  number: 1,
  title: 'What Is It?',
  titleZh: '这是什么？',
  goal: '会问“这是什么？”，会说出三种动物',
  scene: 'fair',
  things: ['tiger', 'balloon_balloon_in_air', 'popcorn_on_crate'],
  changes: [],
  worn: [],
  picture: 'tiger',
  wordIds: ['tiger', 'monkey', 'parrot'],
  patterns: [
    { en: 'What is it?', zh: '这是什么？' },
    { en: "It's a tiger.", zh: '是一只老虎。' },
  ],
  task: {
    en: 'Meet the animals',
    zh: '认识小动物',
    keySentence: "It's a tiger.",
    keySentenceZh: '是一只老虎。',
  },
  dialogue: [
    { speaker: 'moq', mood: 'happy', en: 'Look! The fair!', zh: '看！游乐园！' },
    { speaker: 'jim', mood: 'thinking', en: 'What is it, Moq?', zh: 'Moq，这是什么？', picture: 'tiger' },
    { speaker: 'moq', mood: 'happy', en: "It's a tiger!", zh: '是一只老虎！' },
    { speaker: 'player', mood: 'happy', en: "It's a tiger!", zh: '是一只老虎！', childReads: true },
    { speaker: 'jim', mood: 'thinking', en: 'And this? What is it?', zh: '那这个呢？这是什么？', picture: 'monkey' },
    { speaker: 'player', mood: 'happy', en: "It's a monkey!", zh: '是一只猴子！', childReads: true },
    { speaker: 'joe', mood: 'excited', en: "Yes! I'm a monkey! I'm Joe!", zh: '对！我是猴子！我是 Joe！' },
    { speaker: 'parrot', mood: 'happy', en: "I'm Joe! I'm Joe!", zh: '我是 Joe！我是 Joe！' },
    { speaker: 'joe', mood: 'surprised', en: "No! I'm Joe! What is it?", zh: '不！我才是 Joe！这是什么呀？' },
    { speaker: 'parrot', mood: 'happy', en: 'What is it? What is it?', zh: '这是什么？这是什么？' },
    { speaker: 'moq', mood: 'happy', en: "Ha ha! It's a parrot!", zh: '哈哈！是一只鹦鹉！' },
    { speaker: 'player', mood: 'happy', en: "It's a parrot!", zh: '是一只鹦鹉！', childReads: true },
    { speaker: 'parrot', mood: 'excited', en: "It's a parrot! It's a parrot!", zh: '是一只鹦鹉！是一只鹦鹉！' },
    { speaker: 'moq', mood: 'happy', en: 'Goodbye, parrot!', zh: '再见，鹦鹉！' },
    { speaker: 'parrot', mood: 'happy', en: 'Goodbye, parrot!', zh: '再见，鹦鹉！' },
  ],
  questions: [
    hears('tiger', "It's a tiger.", '是一只老虎。', 3),
    hears('monkey', "It's a monkey.", '是一只猴子。', 7),
    hears('parrot', "It's a parrot.", '是一只鹦鹉。', 11),
  ],
  drills: {},
}
