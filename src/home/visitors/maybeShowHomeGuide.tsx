/*
 * Finds out whether a child still needs the home guide, and shows it over the resting page. The
 * shared 'homeGuide' step is an index into `steps`: passing moves it on, and an index without an
 * entry means that the guide is done. The overlay lights one node at a time while the mascot
 * explains it.
 */
import { useEffect, useState } from 'react'
import { LayoutScreen } from '@/layout'
import { mapMascot, SkeletonView } from '@/media/animation'
import { guideVoice } from '@/media/sound/guideVoice'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { fetchLessonProgress } from '../island/islandApi'
import { Light, lightOn } from './Light'
import type { Rest } from './Rest'
import { type Answer, showVisitor } from './showVisitor'

const steps = [
  { target: 'games', layout: 'islandGuideBar', voice: 'home-guide-functions' },
  { target: 'islandlesson', layout: 'islandGuideLesson', voice: 'home-guide-adventure' },
] as const

/** The next one that has something to show. */
function nextStep(): number {
  // A step whose node can't be lit is passed, not just skipped. Without 'games', for instance,
  // place 0 is passed and 'islandlesson' at place 1 is tried; place 2 has no entry and ends the
  // loop.
  for (let place = guideStep('homeGuide'); ; place = passGuideStep('homeGuide')) {
    const step = steps[place]
    if (!step || lightOn(step.target)) return place
  }
}

/** Moq shows a new child what there is on its island, and where to begin. */
export async function maybeShowHomeGuide(rest: Rest): Promise<void> {
  // Comes before the request, so that a finished guide costs no fetch.
  if (!steps[guideStep('homeGuide')]) return
  const firstUnit = (await fetchLessonProgress(1, false))?.result?.[0]
  // Without an answer no step is passed, so the guide stays due.
  if (!firstUnit) return
  // Who has learnt there before knows its way.
  if (firstUnit.lessonList?.some(({ stuLesson }) => stuLesson?.stage))
    while (steps[guideStep('homeGuide')]) passGuideStep('homeGuide')
  // nextStep looks for nodes and passes those it can't light, so it must not run before the page
  // rests.
  await rest.come()
  if (steps[nextStep()]) await showVisitor(rest, answer => <HomeGuideOverlay answer={answer} />)
}

function HomeGuideOverlay({ answer }: { answer: Answer }) {
  const [place, setPlace] = useState(nextStep)
  const step = steps[place]
  if (!step) return null
  const pass = () => {
    passGuideStep('homeGuide')
    const next = nextStep()
    if (steps[next]) setPlace(next)
    else answer()
  }
  // Whoever does what is explained goes on from there.
  const follow = () => {
    // Passes only the current step: what follows stays due, while the overlay closes.
    passGuideStep('homeGuide')
    answer()
  }
  // The key mounts a new explanation for each place, with its own mascot and voice.
  return (
    <Light key={place} target={step.target} dark={80} tapPasses onTap={follow}>
      <Explanation {...step} next={pass} />
    </Light>
  )
}

interface Explained extends Omit<(typeof steps)[number], 'target'> {
  next: () => void
}

function Explanation({ layout, voice, next }: Explained) {
  const [moq] = useState(mapMascot)
  useEffect(() => {
    const speak = async () => {
      await moq.play('speak1_1')
      void moq.play('speak1_2', true)
      if (await guideVoice.say(`assets/kiv/music/${voice}.mp3`)) void moq.playInTurn('speak1_3', 'stand')
    }
    void moq.loaded.then(speak)
    // Stops the voice and frees the mascot when the step changes or the guide closes.
    return () => {
      guideVoice.stop()
      moq.dispose()
    }
  }, [moq, voice])
  return (
    <LayoutScreen
      layout={layout}
      fit="fitHeight"
      nodes={{ moq: () => <SkeletonView player={moq} /> }}
      taps={{ next }}
    />
  )
}
