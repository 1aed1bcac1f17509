// Imported by name: a library that is fetched as a whole comes with all that nobody uses of it.
import { Application } from 'pixi.js'
import { SkeletonCanvas } from './SkeletonCanvas'
import { SkeletonPlayer } from './SkeletonPlayer'

const character = 'assets/kiv/spine/moq/moq'
const actions = ['stand', 'run', 'jump', 'speak1_2', 'speak_happy1_2']
const frames = 240
/** Milliseconds of script that a frame may take here, so that a cheap tablet still shows sixty a second. */
const most = 8

/** The median frame: single ones can be held up by whatever else runs here. */
function usualFrame(show: () => void): number {
  const times: number[] = []
  for (let frame = 0; frame < frames; frame++) {
    const started = performance.now()
    show()
    times.push(performance.now() - started)
  }
  return times.sort((one, other) => one - other)[frames / 2] ?? Number.NaN
}

async function onStage(): Promise<number> {
  const { SkeletonSprite } = await import('./stage')
  const stage = new Application()
  await stage.init({ width: 1104, height: 621, resolution: 2, autoStart: false })
  const sprites = await Promise.all(
    Array.from({ length: 40 }, async (_, index) => {
      const position = { x: 60 + (index % 10) * 108, y: 90 + Math.floor(index / 10) * 140 }
      const sprite = await SkeletonSprite.create(character, { scale: 0.13, position })
      void sprite.playAnimation(actions[index % actions.length] ?? '', true)
      return stage.stage.addChild(sprite)
    }),
  )
  const figure = usualFrame(() => {
    for (const sprite of sprites) sprite.update(1 / 30)
    stage.render()
  })
  for (const sprite of sprites) sprite.removeAndDispose()
  stage.destroy(true)
  return figure
}

async function onScreen(): Promise<number> {
  const figures = await Promise.all(
    actions.map(async (action, index) => {
      const box = document.createElement('div')
      box.style.cssText = `position:fixed;left:${index * 220}px;top:150px;width:210px;height:300px`
      document.body.append(box)
      const player = new SkeletonPlayer(character)
      const canvas = new SkeletonCanvas(box, player, {})
      await player.loaded
      void player.play(action, true)
      return { box, player, canvas }
    }),
  )
  const figure = usualFrame(() => {
    for (const { player, canvas } of figures) {
      player.advance(1000 / 60)
      canvas.draw()
    }
  })
  for (const { box, player, canvas } of figures) {
    canvas.dispose()
    player.dispose()
    box.remove()
  }
  return figure
}

export const benches = [
  {
    name: 'characters: forty on a stage, script a frame',
    run: async () => ({ figure: await onStage(), against: most, most: 1 }),
  },
  {
    name: 'characters: five on a screen, script a frame',
    run: async () => ({ figure: await onScreen(), against: most, most: 1 }),
  },
]
