import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { LeafBook } from '@/ui/book/LeafBook'
import { linesOf } from './noteLines'
import { StudyNotesDayPage } from './StudyNotesDayPage'

const days = Array.from({ length: 60 }, (_, day) =>
  linesOf({
    date: `6月${day}日`,
    data: {
      task_core_new_course: { items: [{ taskValue: `Lesson ${day}` }] },
      word_new_learn: { words: ['cat', 'dog', 'apple', 'pear', 'sun', 'tea'].map(word => ({ word })) },
      sentence_new_learn: { sentences: ['Can I have three apples?', 'Here you are.'] },
    },
  }),
)

const draw = (number: number) => days[number] && <StudyNotesDayPage lines={days[number]} />

export const benches = [
  {
    name: 'notes: the picture in which a leaf begins to turn, sixty days, processor slowed four times',
    slowed: true,
    async run() {
      const element = document.createElement('div')
      element.style.cssText = 'position:fixed;width:1488px;height:1084px'
      document.body.append(element)
      const root = createRoot(element)
      const times: number[] = []
      for (let open = 0; open < 12; open++) {
        await new Promise(requestAnimationFrame)
        const started = performance.now()
        flushSync(() => root.render(<LeafBook open={open} onTurn={() => {}} page={draw} />))
        element.getBoundingClientRect()
        times.push(performance.now() - started)
        // Waits until the leaf lies, and those for the next turn are there.
        await new Promise(done => setTimeout(done, 700))
      }
      root.unmount()
      element.remove()
      const nearlyAll = times.sort((one, other) => one - other)[Math.floor(0.9 * times.length)]
      return { figure: nearlyAll ?? 0, against: 1000 / 60, most: 1 }
    },
  },
]
