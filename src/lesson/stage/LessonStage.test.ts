import { Container } from 'pixi.js'
import { expect, test, vi } from 'vitest'
import { SkeletonSprite, Stage, StageClock } from '@/media/animation/stage'
import { drawNothing } from '../testing/drawNothing'
import { LessonCharacter } from './LessonCharacter'
import { LessonStage } from './LessonStage'

// The drawing library asks which browser it is in as soon as it is loaded.
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' }))
vi.mock('@/media/sound/GameAudioPlayer', () => ({ GameAudioPlayer: class {} }))

const figure = () =>
  Object.assign(new Container(), {
    box: { x: 0, y: 0, width: 300, height: 600 },
    animationState: {},
    hasAnimation: () => false,
    playAnimation: async () => {},
    update: () => {},
  })

test('in a window of another size, whoever is near stays in sight, with the bubble above the head', async () => {
  drawNothing()
  const scene = new Container()
  const window = { width: 0, height: 0, scene }
  let draw = (_seconds: number) => {}
  // biome-ignore lint/suspicious/noExplicitAny: only what a lesson asks of a figure
  vi.spyOn(SkeletonSprite, 'create').mockImplementation(async () => figure() as any)
  vi.spyOn(Stage, 'open').mockImplementation(async (_, update) => {
    draw = update
    // biome-ignore lint/suspicious/noExplicitAny: only what a lesson asks of a stage
    return window as any
  })
  const stage = new LessonStage()
  // biome-ignore lint/suspicious/noExplicitAny: nothing is drawn
  await stage.open({} as any)
  const show = (width: number, height: number) => {
    Object.assign(window, { width, height })
    draw(1)
    const head = stage.bubbles.bubbles[0]?.getGlobalPosition()
    return head && { across: head.x / width, down: head.y / height }
  }
  show(1280, 800)
  await stage.characters.putRoleOnStage('moq', 1, false)
  const [moq] = stage.characters.onStage
  if (!moq) throw new Error('nobody came')
  void stage.camera.focusOnCharacter(moq)
  draw(1)
  stage.showSpeechBubble('moq', { text: 'Hello!' })
  const before = show(1280, 800)
  expect(before?.across).toBeCloseTo(0.82, 1)
  expect(show(640, 400)).toEqual(before)
  expect(show(850, 800)?.across).toBeLessThan(0.9)
  expect(show(1280, 800)).toEqual(before)
})

test('whoever is glad stays so when its voice ends, and nobody stands like a post', async () => {
  let now = ''
  let end = () => {}
  const playAnimation = (name: string) => {
    end()
    now = name
    return new Promise<void>(resolve => {
      end = resolve
    })
  }
  const sprite = Object.assign(figure(), { hasAnimation: () => true, playAnimation })
  // biome-ignore lint/suspicious/noExplicitAny: only what a lesson asks of a figure
  const moq = new LessonCharacter('moq', sprite as any, new StageClock())
  const settle = () => new Promise(setImmediate)
  void moq.speak()
  void moq.react('cheer')
  void moq.endSpeaking()
  await settle()
  expect(now).toBe('normal/cheer')
  end()
  await settle()
  expect(now).toBe('normal/stand')
  moq.passTime(1000, ['nod'])
  expect(now).toBe('normal/stand')
  moq.passTime(5000, ['nod'])
  expect(now).toBe('normal/nod')
})
