import { createRoot } from 'react-dom/client'
import { observed } from '@/core/screens/ScreenState'
import { wait } from '@/platform/clock'
import { captureImagePng } from '@/ui/pictures/captureWidgetAsPng'
import { CallRoom } from './call/CallRoom'
import { AdventureFlow } from './flow/AdventureFlow'
import { adventureAtHand } from './flow/adventureAtHand'
import { MovingTelephone } from './flow/MovingTelephone'
import { ReportPoster } from './report/ReportPoster'
import { builtInTrialLesson } from './trial/builtInTrialLesson'

/** Jim speaks while his telephone goes aside, comes back, and grows over the whole screen. */
async function moveTelephone(): Promise<void> {
  const box = document.createElement('div')
  box.style.cssText = 'position:fixed;inset:0'
  document.body.append(box)
  const root = createRoot(box)
  adventureAtHand.detail = builtInTrialLesson
  const flow = observed(new AdventureFlow({ stage: 0 }))
  await flow.call.openPart('new_words')
  flow.telephone = 'middle'
  root.render(
    <CallRoom>
      <MovingTelephone state={flow} />
    </CallRoom>,
  )
  flow.call.film?.play('demo_001')
  await wait(1000)

  performance.mark('busy')
  for (const [place, milliseconds] of [
    ['aside', 1000],
    ['middle', 1000],
    ['grown', 2000],
  ] as const) {
    flow.telephone = place
    await wait(milliseconds)
  }
  performance.mark('done')
  // Clearing away doesn't count.
  await wait(0)
  flow.call.dispose()
  root.unmount()
  box.remove()
}

/** The time from the tap to the picture that friends get; nothing of it has been loaded before. */
async function drawPoster(): Promise<number> {
  const box = document.createElement('div')
  document.body.append(box)
  const root = createRoot(box)
  const report = { lessonId: 7, score: 3.5, title: 'Happy or Sad?', wordNum: 48, qyvZeroIndex: location.origin }
  const begun = performance.now()
  const poster = await new Promise<HTMLElement>(onReady =>
    root.render(<ReportPoster report={report} onReady={onReady} />),
  )
  await captureImagePng(poster)
  const spent = performance.now() - begun
  root.unmount()
  box.remove()
  return spent
}

export const benches = [
  {
    name: 'letter: its poster is ready to be sent',
    run: async () => ({ figure: await drawPoster(), against: 1000, most: 1 }),
  },
  {
    // On a processor that is four times slower every picture comes in its time.
    name: 'Jim: his telephone moves and grows, busy for its longest frame',
    tasks: true,
    run: async () => {
      await moveTelephone()
      return { figure: Number.NaN, against: 1000 / 60 / 4, most: 1 }
    },
  },
]
