import { StageClock } from '@/media/animation/stage'
import { MoleScene } from './mole/MoleScene'
import { loadWhackPropsTable } from './mole/props'
import { type RoundView, WhackGame } from './mole/WhackGame'
import { benches as rhythm } from './rhythm/bench'

const frames = 180
const words = ['cat', 'dog', 'hen', 'cow', 'pig', 'duck', 'fish', 'frog'].map(word => ({
  word,
  text: '',
  word_zh: '',
  text_zh: '',
  image: '',
}))
const config = { game_type: 'whack_words' as const, time_limit: 600, hint_type: [['W-V']], completion_mode: {} }
const game_config = {
  enable_score: true,
  enable_combo: true,
  enable_items: true,
  mid_game_settlement: true,
  require_all_correct: false,
  error_retry: false,
}

/** The milliseconds of script in one frame: nine holes, six moles of which three run, and new ones all the time. */
async function crowdedMeadow(): Promise<number> {
  const element = document.createElement('div')
  element.style.cssText = 'position:fixed;inset:0'
  document.body.append(element)
  const clock = new StageClock()
  const scene = new MoleScene(clock)
  const props = await loadWhackPropsTable()
  const view: RoundView = {
    sound() {},
    say() {},
    boom: at => void scene.boom(at),
    answered() {},
    hasPicture: () => false,
    strike: (at, hits) => scene.strike(at, hits),
    fly: (what, amount, from) => scene.fly(what, amount, from),
  }
  const game = { game_sequence: [config], game_config, words, sentences: [], key_words: [], sight_words: [] }
  const round = new WhackGame(game, config, props, view, clock, 1, () => {})
  await scene.prepare(
    props.flatMap(({ icon }) => icon || []),
    12,
  )
  scene.round = round
  round.start()
  const hitRightOne = () => {
    const mole = round.moles.find(({ state, piece }) => state === 'idle' && round.current?.fits(piece))
    if (mole) round.onTap({ x: mole.feet.x, y: mole.feet.y - 150 })
  }
  while (round.yard.holes.length < 9) {
    clock.advance(40)
    await Promise.resolve()
    hitRightOne()
  }
  await scene.open(element)
  const times: number[] = []
  const { requestAnimationFrame: request } = window
  window.requestAnimationFrame = step =>
    request(now => {
      const started = performance.now()
      step(now)
      times.push(performance.now() - started)
    })
  while (times.length < frames) {
    await new Promise(request)
    const running = round.moles.filter(({ state }) => state === 'run').length
    const idle = round.moles.find(({ state }) => state === 'idle')
    if (running < 3) idle?.applyConfig(round.stateConfig('run'))
    if (times.length % 60 === 0) hitRightOne()
  }
  window.requestAnimationFrame = request
  round.finish()
  scene.dispose()
  element.remove()
  // The median: single frames can be held up by whatever else runs here.
  return times.sort((one, other) => one - other)[frames / 2] ?? Number.NaN
}

export const benches = [
  ...rhythm,
  {
    name: 'moles: a crowded meadow, script a picture',
    run: async () => ({ figure: await crowdedMeadow(), against: 4, most: 1, unit: 'ms' }),
  },
]
