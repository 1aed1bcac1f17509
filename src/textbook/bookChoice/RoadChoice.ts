import { NothingCame, ScreenState } from '@/core/screens/ScreenState'
import { guideVoice } from '@/media/sound/guideVoice'
import type { Guide } from '@/ui/guides/guideSteps'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'

export interface Choice {
  text: string
  /** The picture on the book. */
  cover?: string
  /** The page on which the unit begins. */
  page?: string
  open(): void
}

const guide: Guide = 'schoolCourseGuideStep'
const voices = ['05-A', '05-B', '05-C', '05-D', '05-E']

/** Lets Moq explain this page of the road, once for each child. */
export function explainStep(step: number): void {
  if (guideStep(guide) !== step) return
  passGuideStep(guide)
  void guideVoice.say(`music/guide/${voices[step]}.mp3`)
}

/** A page of the road to the child's unit, on which one thing is chosen, such as the publisher. */
export abstract class RoadChoice extends ScreenState {
  choices: Choice[] = []
  protected abstract readonly step: number

  protected abstract fetch(): Promise<Choice[]>

  override async load(): Promise<void> {
    const choices = await this.own(this.fetch())
    if (!choices.length) throw new NothingCame()
    this.choices = choices
  }

  override start(): void {
    explainStep(this.step)
  }
}
