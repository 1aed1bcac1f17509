import { useState } from 'react'
import { studyState } from '@/core/study/studyState'
import { lastIsland, requestLessonProgress } from '@/core/study/unitLessons'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { HomeGuideStep } from '@/ui/guides/HomeGuideStep'
import { lightOn } from '@/ui/guides/Light'
import type { Rest } from './Rest'
import { type Answer, showVisitor } from './showVisitor'

/** The steps on the island; one more waits on the page of the first lesson. */
const steps = [
  { target: 'games', layout: 'islandGuideBar', voice: 'home-guide-functions' },
  { target: 'islandlesson', layout: 'islandGuideLesson', voice: 'home-guide-adventure' },
] as const

/** The number of the next step whose target is on the page. */
function nextStep(): number {
  for (let index = guideStep('homeGuide'); ; index = passGuideStep('homeGuide')) {
    const step = steps[index]
    if (!step || lightOn(step.target)) return index
  }
}

/** Moq shows a new child what there is on its island, and where to begin. */
export async function maybeShowHomeGuide(rest: Rest, leadBack?: () => Promise<void>): Promise<void> {
  while (steps[guideStep('homeGuide')]) {
    await rest.come()
    const knowsItsWay = await hasLearnt()
    if (knowsItsWay === undefined) return
    if (knowsItsWay) return passAll()
    // The child may have scrolled its path away, or be in another world.
    await leadBack?.()
    await rest.come()
    // A child that does at once what is explained is shown the rest when it is back.
    if (!steps[nextStep()] || !(await showVisitor(rest, answer => <HomeGuideOverlay answer={answer} />))) return
  }
}

/**
 * Whether the child has learnt something already, in the first level or the one where it began. Undefined where the
 * server doesn't answer.
 */
async function hasLearnt(): Promise<boolean | undefined> {
  const levels = new Set([1, Math.min(studyState.counts.levelId ?? 1, lastIsland)])
  const asked = [...levels].map(level => requestLessonProgress(level, { loading: false, offline: 'giveUp' }))
  const units = (await Promise.all(asked)).flatMap(reply => reply?.result ?? [])
  if (!units.length) return undefined
  return units.some(({ lessonList }) => lessonList?.some(({ stuLesson }) => stuLesson?.stage))
}

function passAll(): void {
  while (steps[guideStep('homeGuide')]) passGuideStep('homeGuide')
}

function HomeGuideOverlay({ answer }: { answer: Answer }) {
  const [index, setIndex] = useState(nextStep)
  const step = steps[index]
  if (!step) return null
  const pass = () => {
    passGuideStep('homeGuide')
    const next = nextStep()
    if (steps[next]) setIndex(next)
    else answer()
  }
  // A child that does what is explained goes on from there.
  const follow = () => {
    passGuideStep('homeGuide')
    answer('accepted')
  }
  return <HomeGuideStep key={index} {...step} next={pass} follow={follow} />
}
