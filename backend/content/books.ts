import type { AudioStory, PictureBook } from '.'
import { fieldsOf, linesOf } from './lines'

export const pictureBooks: PictureBook[] = []
for (const line of linesOf('books.txt')) {
  if (line.startsWith('# ')) {
    const [id = '', title = '', titleZh = '', level, about = ''] = fieldsOf(line)
    pictureBooks.push({ id, title, titleZh, level: Number(level), about, pages: [] })
  } else {
    const [en = '', zh = ''] = fieldsOf(line)
    pictureBooks.at(-1)!.pages.push({ en, zh })
  }
}

export const audioStories: AudioStory[] = []
for (const line of linesOf('stories.txt')) {
  if (line.startsWith('# ')) {
    const [id = '', title = '', titleZh = '', level, picture = ''] = fieldsOf(line)
    audioStories.push({ id, title, titleZh, level: Number(level), picture, lines: [] })
  } else {
    const [en = '', zh = ''] = fieldsOf(line)
    audioStories.at(-1)!.lines.push({ en, zh })
  }
}
