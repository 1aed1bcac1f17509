import { Container } from 'pixi.js'
import { expect, test, vi } from 'vitest'
import type { ScriptItem } from '@/core/script/scriptItems'
import { SkeletonSprite } from '@/media/animation/stage'
import { LessonStage } from '../stage'
import { pairAt } from '../stage/castOfScene'
import { drawNothing } from '../testing/drawNothing'
import { lessonOf } from '../testing/lessonOf'
import { type ItemPlayer, Play } from './Play'
import { playItem } from './playItem'

/** Who stands on the stage when a line is heard, from left to right. */
const seen = vi.hoisted(() => {
  // The drawing library asks which browser it is in as soon as it is loaded.
  vi.stubGlobal('navigator', { userAgent: '' })
  vi.stubGlobal('requestAnimationFrame', setImmediate)
  return { look: () => {} }
})
vi.mock('@/media/sound/GameAudioPlayer', () => ({
  GameAudioPlayer: class {
    dispose() {}
    playSfx() {}
    async playSingleAudio() {
      seen.look()
    }
  },
}))

const figure = () =>
  Object.assign(new Container(), {
    box: { x: 0, y: 0, width: 300, height: 600 },
    animationState: {},
    hasAnimation: () => false,
    playAnimation: async () => {},
    update: () => {},
    removeAndDispose: () => {},
  })

/** Who stands on the stage with each line. */
async function pairsIn(items: ScriptItem[]): Promise<string[]> {
  drawNothing()
  // biome-ignore lint/suspicious/noExplicitAny: only what a lesson asks of a figure
  vi.spyOn(SkeletonSprite, 'create').mockImplementation(async () => figure() as any)
  const stage = new LessonStage()
  const lesson = lessonOf({ learnType: 'dialogue' })
  /** Questions are answered at once. */
  const playOrAsk: ItemPlayer = async (playing, item) => {
    if (item.type !== 'select') return playItem(playing, item)
    await playing.bringNear(item.character)
    await playing.stepBack()
    return undefined
  }
  const play = new Play(stage, lesson, playOrAsk, () => {}, new AbortController().signal)
  const pairs: string[] = []
  seen.look = () =>
    pairs.push(
      stage.characters.onStage
        .sort((one, other) => one.slot - other.slot)
        .map(({ roleName }) => roleName)
        .join(' '),
    )
  let ended = false
  void play.runScriptList(items).then(() => {
    ended = true
  })
  for (let steps = 0; !ended && steps < 1000; steps++) {
    stage.clock.advance(500)
    await new Promise(setImmediate)
  }
  stage.dispose()
  return pairs
}

const line = (character: string): ScriptItem => ({ type: 'dialogue', character, text: 'Hello!' })

test('whoever comes in meets whoever spoke last, and takes the place of the third', async () => {
  const pairs = await pairsIn(['joe', 'moq', 'dot', 'moq', 'joe', 'dot'].map(line))
  expect(pairs).toEqual(['joe', 'moq joe', 'moq dot', 'moq dot', 'moq joe', 'dot joe'])
})

test('whoever speaks in a place is there from its beginning, and nobody leaves when something appears', async () => {
  const scene = (name: string, thing: string): ScriptItem => ({ type: 'scene', name, things: [thing] })
  const farm = [scene('farm', 'box'), line('joe'), scene('farm', 'duck'), line('moq')]
  expect(await pairsIn([...farm, scene('sea', 'crab'), line('moq')])).toEqual(['joe moq', 'joe moq', 'moq'])
})

const farm = (...things: string[]): ScriptItem => ({ type: 'scene', name: 'farm', things })

test('a friend from outside the scene asks the child, and whoever spoke last is still there for the next one', async () => {
  const question: ScriptItem = { type: 'select', character: 'lily', text: 'Who is it?' }
  const items = [farm('box'), line('joe'), line('moq'), question, line('dot')]
  expect((await pairsIn(items)).at(-1)).toBe('dot moq')
  expect(pairAt(items, items.length).pair).toEqual(['dot', 'moq'])
})

test('whoever goes on later finds the same two there', async () => {
  const [first, ...others] = ['joe', 'moq', 'dot', 'moq', 'joe', 'dot'].map(line)
  const items = [farm('box'), first!, ...others.flatMap(other => [other, farm('duck')])]
  const found = items.flatMap(({ type }, at) => (type === 'dialogue' ? pairAt(items, at + 1).pair.join(' ') : []))
  expect(found).toEqual(await pairsIn(items))
})
