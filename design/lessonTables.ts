import { mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { wordForms } from '../backend/lessons/wordForms'
import { moleProps } from './moleProps'
import { roleTable } from './skeletons/figures/roles'

/** Writes the tables that lessons use, made from the curriculum. */
export async function buildLessonTables(publicFolder: string): Promise<void> {
  const folder = join(publicFolder, 'assets/x')
  await Promise.all(['config', 'courses'].map(name => mkdir(join(folder, name), { recursive: true })))
  await writeFile(join(folder, 'config/wordMatching.json'), JSON.stringify(wordMatching()))
  await writeFile(join(folder, 'config/weakSkillRecommend.json'), JSON.stringify(weakSkillRecommend))
  await mkdir(join(folder, 'games/beat_words'), { recursive: true })
  await writeFile(join(folder, 'games/beat_words/test.json'), JSON.stringify(practiceQuestions))
  await mkdir(join(folder, 'games/whack_a_mole/json'), { recursive: true })
  const props = moleProps.map(({ drawing, ...prop }) => prop)
  await writeFile(join(folder, 'games/whack_a_mole/json/props.json'), JSON.stringify({ props }))
  await writeFile(join(folder, 'courses/roles.json'), JSON.stringify(roleTable()))
}

/** Advice for parents, for a skill that is clearly weaker than the others: what they can do today with their child. */
const weakSkillRecommend = {
  Listening: [
    '今晚睡前一起听一个英文小故事，听完请孩子说说故事里有谁。',
    '吃饭时放一首英文儿歌，听到认识的词就拍一下手。',
    '您用英文说一样东西，请孩子去房间里把它找出来。',
    '再听一遍今天的课文，这次闭上眼睛，只用耳朵听。',
    '用英文说三个动作，比如 jump、run、sit，请孩子照着做。',
  ],
  Speaking: [
    '请孩子当小老师，把今天学的句子大声教给您。',
    '一起读一段课文：您读一句，孩子读一句。',
    '出门路上，看到什么就用英文说出它的颜色。',
    '用手机录下孩子说的三句英文，再一起听一听。',
    '晚饭时每人用 I like... 说一样喜欢的菜。',
  ],
  Reading: [
    '一起看一本英文绘本，请孩子用手指着词，慢慢读。',
    '在包装盒或衣服上找五个英文单词，读一读。',
    '把今天的新词写在小纸条上，贴到对应的东西上。',
    '先看图猜一猜故事，再读文字，看看猜对了没有。',
    '请孩子把一句课文读三遍，一遍比一遍流利。',
  ],
  Writing: [
    '把一个句子的单词剪开，请孩子重新排好，再抄一遍。',
    '请孩子用英文写一张小卡片，送给家里的一个人。',
    '画一样喜欢的东西，在旁边写上它的英文名字。',
    '您故意写错一个单词，请孩子当小侦探找出来。',
    '一起写一张三样东西的英文购物单，带去超市。',
  ],
  Comprehensive: [
    '听完一个故事，请孩子用自己的话讲一讲为什么。',
    '用今天的对话演一个小剧，您和孩子各扮演一个人。',
    '读完一段课文，互相问一个 Who、Where 或 Why 的问题。',
    '给故事换一个结尾，请孩子用一两句英文说出来。',
    '一起复习一节学过的课，请孩子先说说它讲了什么。',
  ],
}

/** The questions for practising the rhythm game, with words that every child knows by then. The right answer comes first. */
const practiceQuestions = [
  { question_type_id: 7, text: 'otter', image: 'otter', options: ['otter', 'boy', 'hello'] },
  { question_type_id: 7, text: 'boy', image: 'boy', options: ['boy', 'otter', 'yes'] },
  { question_type_id: 7, text: 'hello', image: 'hello', options: ['hello', 'no', 'boy'] },
]

/** The forms of each word, by the word as it is written and in small letters. */
function wordMatching(): Record<string, string[]> {
  const table: Record<string, string[]> = {}
  for (const [word, forms] of wordForms) {
    table[word.toLowerCase()] = forms
    table[word] = forms
  }
  return table
}
