import { bubble, oval, type Svg } from '../../art'
import { backButton, button, drawn, frame, left, middle, screen, text, titleBoard } from '../../kit'

/** Where Moq stands on the jetty. */
export const feet = 940

interface StoryOptions {
  background: 'jetty' | 'jettyAutumn' | 'jettyBroken'
  title: string
  words: string
  more?: string
  act: string
  /** The picture of what has happened, around 0, 0 in the middle of the page, up to 800 to each side. */
  story: Svg
}

/** A page that has nothing to show. It tells why with a small story at the river, and has one button. */
export function storyPage<const File extends string>(
  file: File,
  { background, title, words, more, act, story }: StoryOptions,
) {
  return screen(file, { background }, [
    middle(
      titleBoard(title, { name: 'title' }),
      drawn(
        `img_story_${file.toLowerCase()}`,
        { x: 304, y: 230, width: 1600, height: 1012 },
        `<g transform="translate(1104 0)">${story}</g>`,
      ),
      frame({ x: 934, y: 164, width: 940, height: 366 }, [
        drawn(
          'img_bubble_story',
          { x: 0, y: 0, width: 940, height: 366 },
          bubble({ x: 96, y: 8, width: 800, height: 260 }, { x: 20, y: 286 }),
        ),
        text(words, {
          name: 'words',
          x: 496,
          y: more ? 96 : 138,
          width: 700,
          lines: more ? 1 : 3,
          align: 'middle',
          style: '中标题_粗',
        }),
        ...(more
          ? [
              text(more, {
                name: 'more',
                x: 496,
                y: 186,
                width: 700,
                lines: 2,
                align: 'middle',
                style: '小号文字',
                color: 'textSoft',
              }),
            ]
          : []),
      ]),
      drawn('img_on_water', { x: 818, y: 1150, width: 572, height: 76 }, oval(1104, 1188, 286, 30, '#1F6A86', 0.3)),
      button(act, { name: 'act', x: 864, y: 1070, width: 480 }),
    ),
    left(backButton('btn_back')),
  ])
}
