import { LessonStage } from './stage'

const cast = ['jim', 'moq']
const lines = ['Hi, Moq!', 'I can see three little ducks. Can you see them too?', 'Yes, I can!']

/** Runs `action` on a stage, and gives the milliseconds that the page was busy with each of its pictures. */
async function framesOf(action: (stage: LessonStage) => Promise<void>): Promise<number[]> {
  const box = document.createElement('div')
  // What the graphics do with so few pixels takes no time from the page.
  box.style.cssText = 'position:fixed;width:320px;height:180px'
  document.body.append(box)
  const stage = new LessonStage()
  await stage.open(box)
  await stage.changeScene({ place: 'river', title: 'At the River', cast, first: true })

  const times: number[] = []
  const { port1: afterwards, port2: next } = new MessageChannel()
  afterwards.onmessage = ({ data }) => times.push(performance.now() - data)
  const request = globalThis.requestAnimationFrame
  globalThis.requestAnimationFrame = step =>
    request(now => {
      next.postMessage(performance.now())
      step(now)
    })
  await action(stage)
  globalThis.requestAnimationFrame = request
  afterwards.close()
  stage.dispose()
  box.remove()
  return times.sort((one, other) => one - other)
}

/**
 * Measures a frame of a usual moment in a lesson: the place, two roles that talk, three bubbles, and the cover on its
 * way.
 */
async function usualFrame(): Promise<number> {
  const times = await framesOf(async stage => {
    for (const [index, text] of lines.entries()) stage.showSpeechBubble(cast[index % 2] ?? '', { text })
    void stage.transitionIn(0.5, 'At the River')
    await stage.clock.wait(2000)
  })
  return times[Math.floor(times.length / 2)] ?? Number.NaN
}

/** A change of scene. Its longest frame is found from outside, between the marks. */
async function changeScene(): Promise<void> {
  await framesOf(async stage => {
    performance.mark('busy')
    await stage.changeScene({ place: 'market', title: 'Ducks', cast: ['lily', 'dot'] })
    performance.mark('done')
    // The end of the stage costs time as well, which is no part of this.
    await new Promise(done => setTimeout(done))
  })
}

export const benches = [
  {
    name: 'lesson: a talk under the cover, busy for a frame',
    run: async () => ({ figure: await usualFrame(), against: 4, most: 1 }),
  },
  {
    // On a processor that is four times slower no picture takes longer than 50.
    name: 'lesson: a change of scene, busy for its longest frame',
    tasks: true,
    run: async () => {
      await changeScene()
      return { figure: Number.NaN, against: 50 / 4, most: 1 }
    },
  },
]
