import { Container } from 'pixi.js'
import { expect, test, vi } from 'vitest'
import { SkeletonSprite } from '@/media/animation/stage'
import { LessonStage } from '../stage'
import { drawNothing } from '../testing/drawNothing'
import { lessonOf } from '../testing/lessonOf'
import { Play } from './Play'
import { playItem } from './playItem'

/** Who stands on the stage when a line is heard, from left to right. */
const seen = vi.hoisted(() => {
  // The drawing library asks which browser it is in as soon as it is loaded.
  vi.stubGlobal('navigator', { userAgent: '' })
  return { look: () => {} }
})
vi.mock('@/media/sound/GameAudioPlayer', () => ({
  GameAudioPlayer: class {
    dispose() {}
    async playSingleAudio() {
      seen.look()
    }
  },
}))

const figure = () =>
  Object.assign(new Container(), {
    ...{ box: { x: 0, y: 0, width: 300, height: 600 }, animationState: {} },
    ...{ hasAnimation: () => false, playAnimation: async () => {}, update: () => {}, removeAndDispose: () => {} },
  })

test('whoever comes in meets whoever spoke last, and takes the place of the third', async () => {
  drawNothing()
  // biome-ignore lint/suspicious/noExplicitAny: only what a lesson asks of a figure
  vi.spyOn(SkeletonSprite, 'create').mockImplementation(async () => figure() as any)
  const stage = new LessonStage()
  const lesson = lessonOf({ learnType: 'dialogue' })
  const play = new Play(stage, lesson, playItem, () => {}, new AbortController().signal)
  const pairs: string[] = []
  seen.look = () =>
    pairs.push(
      stage.characters.onStage
        .sort((one, other) => one.slot - other.slot)
        .map(({ roleName }) => roleName)
        .join(' '),
    )
  let ended = false
  const speakers = ['joe', 'moq', 'dot', 'moq', 'joe', 'dot']
  void play.runScriptList(speakers.map(character => ({ type: 'dialogue', character, text: 'Hello!' }))).then(() => {
    ended = true
  })
  for (let steps = 0; !ended && steps < 1000; steps++) {
    stage.clock.advance(500)
    await new Promise(setImmediate)
  }
  expect(pairs).toEqual(['joe', 'moq joe', 'moq dot', 'moq dot', 'moq joe', 'dot joe'])
  stage.dispose()
})
