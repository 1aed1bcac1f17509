import { openBook, rhythmPartner, voiceTip, WhackHammer } from '@/media/animation/stage'
import type { LessonStage } from '../stage/LessonStage'

/** Shows the things that games put on a stage, side by side; the hammer strikes at a tap. */
export async function showProps(stage: LessonStage): Promise<void> {
  stage.clearItems()
  stage.characters.dismissAllRoles()
  const { clock, items, width } = stage
  const [partner, book, { tip, feedback }, hammer] = await Promise.all([
    rhythmPartner(clock),
    openBook(clock, 500),
    voiceTip(clock),
    WhackHammer.create(clock),
  ])
  partner.scale.set(0.4)
  for (const [index, prop] of [partner, book, tip, hammer].entries())
    items.addChild(prop).position.set((width * (index + 0.5)) / 4, 700)
  hammer.eventMode = 'static'
  hammer.on('pointertap', () => hammer.strike(true))
  void feedback.playAnimation('perfect', true)
}
