import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { DrawnList } from '@/ui/scroll/DrawnList'
import type { WordEntry } from './lists/listsApi'
import { WordTile } from './lists/WordTile'
import { PackCard } from './packs/PackCard'

const words: WordEntry[] = Array.from({ length: 3000 }, (_, index) => ({
  word: `word ${index}`,
  checkStatus: (index % 4) - 1,
}))
const columns = 4
const pictures = 60

/** The time until the first items of a list are there. */
async function open(list: ReactNode, lastInSight: string) {
  const element = document.createElement('div')
  element.style.cssText = 'position:fixed;width:2068px;height:844px'
  document.body.append(element)
  const root = createRoot(element)
  const started = performance.now()
  root.render(list)
  while (!element.textContent?.includes(lastInSight)) await new Promise(requestAnimationFrame)
  const took = performance.now() - started
  const close = () => {
    root.unmount()
    element.remove()
  }
  return { element, took, close }
}

/** Opens a pack of three thousand words. */
const openWords = () =>
  open(
    <DrawnList part="compWordsListItem" items={words} row={entry => <WordTile entry={entry} />} columns={columns} />,
    `word ${5 * columns}`,
  )

const packs = Array.from({ length: 60 }, (_, index) => ({
  title: `pack ${index}`,
  wordCount: 42,
  coverImageUrl: `${location.origin}/resources/words/pack-${9001 + (index % 22)}.webp`,
}))

const openPacks = () =>
  open(
    <DrawnList
      part="compWordsItem"
      items={packs}
      row={(pack, index) => (
        <PackCard pack={pack} learnt={index / 60} isChosen={!index} isOpen={index < 30} tap={() => {}} />
      )}
      columns={columns}
    />,
    `pack ${columns}`,
  )

/** The time that nearly every frame takes while the list is scrolled. */
async function scroll({ element, close }: Awaited<ReturnType<typeof open>>) {
  const list = element.querySelector('.scrolled')
  // For each frame the best of several rounds counts: whatever else the machine does only ever adds.
  const times = Array.from({ length: pictures }, () => Number.POSITIVE_INFINITY)
  for (let round = 0; round < 5; round++) {
    list?.scrollTo(0, 0)
    for (const picture of times.keys()) {
      await new Promise(requestAnimationFrame)
      const started = performance.now()
      list?.scrollBy(0, 60)
      list?.dispatchEvent(new Event('scroll'))
      await new Promise(done => setTimeout(done))
      list?.getBoundingClientRect()
      times[picture] = Math.min(times[picture] ?? 0, performance.now() - started)
    }
  }
  close()
  const nearlyAll = times.sort((one, other) => one - other)[Math.floor(0.95 * pictures)]
  return { figure: nearlyAll ?? 0, against: 1000 / 60, most: 1 }
}

export const benches = [
  {
    name: 'words: a list of 3000 stands, processor slowed four times',
    slowed: true,
    async run() {
      const times: number[] = []
      for (let time = 0; time < 5; time++) {
        const { took, close } = await openWords()
        times.push(took)
        close()
      }
      return { figure: Math.min(...times), against: 300, most: 1 }
    },
  },
  {
    name: 'words: one picture while the list is scrolled, processor slowed four times',
    slowed: true,
    run: async () => scroll(await openWords()),
  },
  {
    name: 'words: one picture while 60 packs are scrolled, processor slowed four times',
    slowed: true,
    run: async () => scroll(await openPacks()),
  },
]
