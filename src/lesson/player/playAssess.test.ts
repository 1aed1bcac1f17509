import { expect, test, vi } from 'vitest'
import type { Reading } from '@/media/speech/startSpeechEvaluation'
import { LessonStage } from '../stage'
import { drawNothing } from '../testing/drawNothing'
import { lessonOf } from '../testing/lessonOf'
import { Play } from './Play'
import { playItem } from './playItem'

const voices = vi.hoisted(() => {
  // The drawing library asks which browser it is in as soon as it is loaded.
  vi.stubGlobal('navigator', { userAgent: '' })
  return { order: [] as string[], end: (_reading: Partial<Reading>) => {} }
})
vi.mock('@/media/sound/GameAudioPlayer', () => ({
  GameAudioPlayer: class {
    dispose() {}
    playSfx() {}
    stopAll() {}
    async playSingleAudio() {
      voices.order.push('Moq')
    }
  },
}))
vi.mock('@/ui/guides/firstGuides', () => ({ showFirstAssessGuide: async () => {} }))
vi.mock('@/media/speech', () => ({
  piecesIn: (text: string) => [text],
  startSpeechEvaluation: () => {
    voices.order.push('child')
    return new Promise<Partial<Reading>>(resolve => {
      voices.end = resolve
    })
  },
  stopSpeechEvaluation: () => voices.end({ reason: 'dropped' }),
}))

test('a tap on a card says its word again, and then the child has its turn anew', async () => {
  drawNothing()
  const stage = new LessonStage()
  const play = new Play(stage, lessonOf({ learnType: 'textbook' }), playItem, () => {}, new AbortController().signal)
  const pass = async () => {
    for (let steps = 0; steps < 20; steps++) {
      stage.clock.advance(500)
      await new Promise(setImmediate)
    }
  }
  void play.runScriptList([{ type: 'assess', character: 'moq', text: 'cow', image: 'cow', assess_text: 'cow' }])
  await pass()
  expect(voices.order).toEqual(['Moq', 'child'])
  play.assessView?.sayAgain?.()
  await pass()
  expect(voices.order).toEqual(['Moq', 'child', 'Moq', 'child'])
  voices.end({ passed: true, score: 9, words: [] })
  await pass()
  expect(play.assessView?.sayAgain).toBeUndefined()
  stage.dispose()
})
