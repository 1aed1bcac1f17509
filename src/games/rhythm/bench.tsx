/*
 * Measures the drums in a running game: how far the beat told for a touch strays after the page
 * was blocked, and how long a touch takes to show its mark. Both runs open the same small page,
 * send their touches one after the other through `hit`, and close the page before they give a
 * figure. Times are reckoned from the time stamp of the touch event, not from when it is handled.
 */
import { createRoot } from 'react-dom/client'
import { observed } from '@/core/screens/ScreenState'
import { clock } from '@/platform/clock'
import { Answers } from './Answers'
import { BeatWordsGame } from './BeatWordsGame'
import { beatMs, lateness } from './beat'

const music = 'assets/x/games/beat_words/beat_words_bg.mp3'
const touches = 100
const picture = () => new Promise(requestAnimationFrame)
/**
 * Sorts the given array in place; of an even count it takes the upper middle, and of none NaN.
 */
const middleOf = (numbers: number[]) => numbers.sort((one, other) => one - other)[numbers.length >> 1] ?? Number.NaN

/** Three drums to the music, without the page around them. */
async function openDrums() {
  const element = document.createElement('div')
  element.className = 'rhythm-game'
  document.body.append(element)
  const root = createRoot(element)
  const data = { roundNumber: 2, stages: [] }
  const game = observed(new BeatWordsGame({ data, sessionType: 'review', music, totalTime: 0 }))
  game.mode = 'rhythm'
  await game.audio.playBgm(music, 0)
  // While two times 1 ms apart are equally far from the beat, the music isn't moving yet, and
  // nothing could be measured.
  while (game.msToNextBeat(performance.now()) === game.msToNextBeat(performance.now() + 1)) await picture()
  root.render(<Answers game={game} />)
  /** Touches a drum, and gives what the game makes of that. */
  const hit = async (busyMs: number) => {
    const touched = game.waitForTouch(['pear', 'lemon', 'peach'].map((text, index) => ({ index, text })))
    // A drum may still bear the mark of the touch before.
    while (!element.querySelector('.answer-drum:not([data-mark])')) await picture()
    // Made before the busy loop, so that its time stamp lies `busyMs` before the game hears of it.
    const touch = new PointerEvent('pointerdown', { bubbles: true })
    while (performance.now() < touch.timeStamp + busyMs);
    element.querySelector('.answer-drum')?.dispatchEvent(touch)
    game.praise(await touched, 'good')
    return touch.timeStamp
  }
  const close = () => {
    game.release()
    root.unmount()
    element.remove()
  }
  return { element, game, hit, close }
}

export const benches = [
  {
    name: 'rhythm game: a hundred touches while the page stands still, judged wrong by at most',
    async run() {
      const { game, hit, close } = await openDrums()
      // The same beat, as it is told while the page has nothing else to do.
      const beatAt = (time: number) => time + game.msToNextBeat(time)
      const first = beatAt(performance.now())
      // Folds the drift into one beat, then signs it: a beat told 20 ms later than expected gives
      // -20, then 730, then 20.
      const fromBeat = (time: number) => lateness((((first - beatAt(time)) % beatMs) + beatMs) % beatMs)
      const quiet: number[] = []
      while (quiet.length < touches) {
        await picture()
        quiet.push(fromBeat(performance.now()))
      }
      // The middle of the quiet readings is the zero point, so a constant offset doesn't count as
      // an error.
      const usual = middleOf(quiet)
      let worst = 0
      for (let touch = 0; touch < touches; touch++) {
        const time = await hit(100)
        worst = Math.max(worst, Math.abs(fromBeat(time) - usual))
      }
      close()
      return { figure: worst, against: 10, most: 1, unit: 'ms' }
    },
  },
  {
    name: 'rhythm game: a tap until its drum shows the judgement, processor slowed four times',
    slowed: true,
    async run() {
      const { element, hit, close } = await openDrums()
      const times: number[] = []
      for (let touch = 0; touch < touches; touch++) {
        // Spreads the touches over different moments of a frame.
        await new Promise(done => setTimeout(done, clock.random() * 50))
        const time = await hit(0)
        while (!element.querySelector('[data-mark]')) await picture()
        await picture()
        times.push(performance.now() - time)
      }
      close()
      // The time until the frame after the touch.
      return { figure: middleOf(times), against: 1000 / 60, most: 2, unit: 'ms' }
    },
  },
]
