import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { observed } from '@/core/screens/ScreenState'
import { gradeNames, volumeNames } from './bookRules'
import { BookSelectionState } from './bookSelection/BookSelectionState'
import { Choices } from './bookSelection/Choices'
import { ContentChoice } from './unitContent/ContentChoice'
import { ContentPages } from './unitContent/ContentPages'

const sixtyWords = Array.from({ length: 60 }, (_, index) => ({ word: `word${index}`, page: `${index % 6}` }))

/**
 * Taps a few dozen times. The longest task is found from outside, between the marks; the first taps are left out, as
 * their code is still compiled.
 */
async function tapOften(taps: number, tap: (time: number) => void) {
  const warm = 12
  for (let time = 0; time < warm + taps; time++) {
    if (time === warm) performance.mark('busy')
    flushSync(() => tap(time))
    await new Promise(done => setTimeout(done, 100))
  }
  performance.mark('done')
  // The end of the last tap costs time as well, which is no part of this.
  await new Promise(done => setTimeout(done))
}

/** On a processor that is four times slower no tap takes longer than 50. */
const mostForTap = { figure: Number.NaN, against: 50 / 4, most: 1 }

/** The time from a tap on a word to its mark. */
async function markWords() {
  const element = document.createElement('div')
  element.style.cssText = 'position:fixed;width:888px;height:654px;overflow:auto'
  document.body.append(element)
  const root = createRoot(element)
  const choice = new ContentChoice(sixtyWords)
  root.render(<ContentPages choice={choice} />)
  while (!element.textContent?.includes('word59')) await new Promise(requestAnimationFrame)
  await tapOften(30, choice.toggleItem)
  root.unmount()
  element.remove()
  return mostForTap
}

const halfYears = gradeNames.flatMap(grade => volumeNames.map(volume => ({ grade, volume })))
const fourHundredBooks = Array.from({ length: 400 }, (_, number) => ({
  ...(halfYears[number % halfYears.length] ?? { grade: '', volume: '' }),
  fullShortname: `book ${number}`,
  publisher: `出版社 ${number}`,
  series: `英语 ${number}`,
}))

/** The time from a tap on a half-year or a publisher to all that changes with it. */
async function findBooks() {
  const element = document.createElement('div')
  element.style.cssText = 'position:fixed;width:980px;height:874px'
  document.body.append(element)
  const root = createRoot(element)
  const finder = observed(new BookSelectionState())
  finder.all = fourHundredBooks
  root.render(<Choices state={finder} />)
  while (!element.textContent?.includes('出版社 ')) await new Promise(requestAnimationFrame)
  await tapOften(24, time => {
    if (time % 2) finder.choosePublisher(finder.publishers[time] ?? '')
    else finder.chooseHalfYear({ grade: (time % 6) + 1 })
  })
  root.unmount()
  element.remove()
  return mostForTap
}

export const benches = [
  { name: 'textbook: a tap on one of sixty words, processor slowed four times', tasks: true, run: markWords },
  { name: 'textbook: a tap among four hundred books, processor slowed four times', tasks: true, run: findBooks },
]
