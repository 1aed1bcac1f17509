/*
 * Guides a child who is still at the first lesson, one lit node after another. IslandGuide keeps
 * the current place, and its layout effect measures the node of that step, or passes the step
 * where there is none. Explained draws the light and speaks; its button leads to the next step,
 * while a tap on the lit node ends the guide for now. Once no step is left, the effect answers and
 * the overlay goes.
 */
import './islandGuide.css'
import { useEffect, useLayoutEffect, useState } from 'react'
import { studyState } from '@/core/study/studyState'
import { LayoutScreen } from '@/layout'
import { mapMascot, SkeletonView } from '@/media/animation'
import { guideVoice } from '@/media/sound/guideVoice'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { isInside, type Window } from '@/ui/guides/highlightRect'
import { CutoutMask } from '@/ui/pictures/CutoutMask'
import type { Rest } from './Rest'
import { type Answer, showVisitor } from './showVisitor'

const steps = [
  { target: 'games', layout: 'islandGuideBar', voice: 'home-guide-functions' },
  { target: 'islandlesson', layout: 'islandGuideLesson', voice: 'home-guide-adventure' },
] as const

/** Moq shows a new child what there is on its island, and where to begin. */
export async function showIslandGuide(rest: Rest): Promise<void> {
  // An unknown maxLessonId counts as 1, so the guide still comes; from 2 on it stays away.
  if ((studyState.counts.maxLessonId ?? 1) > 1 || !steps[guideStep('homeGuide')]) return
  await showVisitor(rest, answer => <IslandGuide answer={answer} />)
}

/** A little larger than what is meant, and its button. Nothing where that isn't on the island. */
function lightOn(target: string): Window | undefined {
  // Inert pages are left out, so a node of the same name on one of them is never measured.
  const box = document.querySelector(`[data-page]:not([inert]) [data-node="${target}"]`)?.getBoundingClientRect()
  // The margin grows with the window: at a height of 621 pixels it is 25 on each side, so a node
  // 100 wide gets a light 150 wide.
  const edge = (50 * innerHeight) / 1242
  // A width of 0, as a hidden node has, counts as not being there.
  return box?.width
    ? { x: box.x - edge, y: box.y - edge, width: box.width + 2 * edge, height: box.height + 2 * edge }
    : undefined
}

function IslandGuide({ answer }: { answer: Answer }) {
  const [place, setPlace] = useState(() => guideStep('homeGuide'))
  const step = steps[place]
  const [light, setLight] = useState<Window>()
  // A layout effect runs before the browser paints, so a step without a node is passed unseen, and
  // the light of the step before is never painted with the new text.
  useLayoutEffect(() => {
    if (!step) return answer()
    const found = lightOn(step.target)
    if (!found) return setPlace(passGuideStep('homeGuide'))
    setLight(found)
    // The first tap may have filled the screen, and the island takes its new size a moment later.
    let following: ReturnType<typeof setTimeout>
    const follow = () => {
      // Each resize starts the 300 ms again, so the node is measured once the size has stopped
      // changing.
      clearTimeout(following)
      following = setTimeout(() => setLight(lightOn(step.target)), 300)
    }
    addEventListener('resize', follow)
    return () => {
      clearTimeout(following)
      removeEventListener('resize', follow)
    }
  }, [step, answer])
  // The first render has no measured light yet; the effect above supplies it.
  if (!step || !light) return null
  const next = () => setPlace(passGuideStep('homeGuide'))
  // Whoever does what is explained goes on from there.
  const follow = () => {
    passGuideStep('homeGuide')
    answer()
  }
  return <Explained key={place} {...step} {...{ light, next, follow }} />
}

interface ExplainedProps extends Omit<(typeof steps)[number], 'target'> {
  light: Window
  next: () => void
  follow: () => void
}

function Explained({ layout, voice, light, next, follow }: ExplainedProps) {
  // mapMascot is given as the initialiser, so re-renders keep the same player until the cleanup
  // below disposes of it.
  const [moq] = useState(mapMascot)
  useEffect(() => {
    const speak = async () => {
      await moq.play('speak1_1')
      void moq.play('speak1_2', true)
      if (await guideVoice.say(`assets/kiv/music/${voice}.mp3`)) void moq.playInTurn('speak1_3', 'stand')
    }
    void moq.loaded.then(speak)
    return () => {
      guideVoice.stop()
      moq.dispose()
    }
  }, [moq, voice])
  // Without a dependency list this runs after every render, so the listener has the current light
  // and follow.
  useEffect(() => {
    const tapped = ({ clientX: x, clientY: y }: MouseEvent) => isInside(light, { x, y }) && follow()
    // Listening in the capture phase notices the tap before the node's own handlers can stop it,
    // and the tap itself still goes on.
    document.addEventListener('click', tapped, true)
    return () => document.removeEventListener('click', tapped, true)
  })
  return (
    <div className="island-guide">
      <CutoutMask window={light} radius={(60 * innerHeight) / 1242} colour="rgb(0 0 0 / 80%)" />
      <div className="light" style={{ left: light.x, top: light.y, width: light.width, height: light.height }} />
      <div>
        <LayoutScreen
          layout={layout}
          fit="fitHeight"
          nodes={{ moq: () => <SkeletonView player={moq} /> }}
          taps={{ next }}
        />
      </div>
    </div>
  )
}
