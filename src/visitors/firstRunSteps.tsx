import { useEffect, useRef, useState } from 'react'
import { openClassicScreens } from '@/core/routes/openClassicScreens'
import { isGuestUser } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { guestMascot, SkeletonCharacterView } from '@/media/animation'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { Light, lightOn } from '@/ui/guides/Light'
import { askOverPage } from '@/ui/popups/popups'
import { guestStep, passGuestStep } from './guestSteps'
import type { Rest } from './Rest'
import { type Answer, showVisitor } from './showVisitor'

/** The steps that lead a guest over the bookshelf, by the number of the guest's step. */
const steps = {
  1: { target: 'book_1', layout: 'guestStepBook', comes: 'yindao02_in', motion: 'yindao02' },
  2: { target: 'following', layout: 'guestStepLevel', comes: 'yindao03_in', motion: 'yindao03' },
  3: { target: 'trial', layout: 'guestStepTrial', comes: 'yindao03_in', motion: 'yindao04' },
} as const
const stepAt = (number: number) => (number === 1 || number === 2 || number === 3 ? steps[number] : undefined)

/** The step on the page with the trial lesson. */
const adventureStepNumber = 4
const adventureStep = {
  target: 'adventure',
  layout: 'guestStepAdventure',
  comes: 'yindao03_in',
  motion: 'yindao05',
} as const

/** The number of the next step whose target is on the page. */
function nextStep(): number {
  for (;;) {
    const step = stepAt(guestStep())
    if (!step || lightOn(step.target)) return guestStep()
    passGuestStep()
  }
}

/** Leads a guest from the first book to the trial lesson, one step at a time. */
export async function showNextFirstRunStep(rest: Rest): Promise<void> {
  if (!isGuestUser()) return
  await rest.come()
  if (guestStep() === 0) passGuestStep()
  if (!stepAt(nextStep())) return
  if (await showVisitor(rest, answer => <GuestSteps answer={answer} />)) await openClassicScreens('/preLogin')
}

/** Shows the last step, which leads into the trial lesson itself. True once the guest has tapped it. */
export async function showSpotlightStep05(): Promise<boolean> {
  if (!isGuestUser() || guestStep() !== adventureStepNumber || !lightOn(adventureStep.target)) return false
  const tapped = await askOverPage<true>(answer => (
    <FirstRunSpotlightStep {...adventureStep} next={() => answer(true)} />
  ))
  return tapped ?? false
}

function GuestSteps({ answer }: { answer: Answer }) {
  const [stepNumber, setStepNumber] = useState(nextStep)
  const step = stepAt(stepNumber)
  if (!step) return null
  const pass = () => {
    const next = nextStep()
    if (stepAt(next)) setStepNumber(next)
    else answer('accepted')
  }
  return <FirstRunSpotlightStep key={stepNumber} {...step} next={pass} />
}

type Step = (typeof steps)[1 | 2 | 3] | typeof adventureStep

function FirstRunSpotlightStep({ target, layout, comes, motion, next }: Step & { next: () => void }) {
  const [moq] = useState(guestMascot)
  const [isThere, setIsThere] = useState(false)
  const isOver = useRef(false)
  useEffect(() => {
    const come = async () => {
      if (!(await moq.play(comes))) return
      setIsThere(true)
      void moq.play(`${motion}_idle`, true)
    }
    void come()
    return () => moq.dispose()
  }, [moq, comes, motion])
  const goOn = async () => {
    if (isOver.current) return
    isOver.current = true
    void SoundEffectPlayer.instance.playEffect('music/button.mp3')
    passGuestStep()
    await moq.play(`${motion}_out`)
    next()
  }
  const isOnTheRight = target === 'book_1' || target === 'adventure'
  const saying = {
    fit: 'fitHeight',
    nodes: { moq: () => <SkeletonCharacterView player={moq} boundsOf={`${motion}_idle`} mirrored={isOnTheRight} /> },
    shown: { said: isThere },
  } as const
  // In these steps the tap on the target leads on, and no other button is shown.
  if (layout === 'guestStepTrial' || layout === 'guestStepAdventure')
    return (
      <Light target={target} room={16} calls dark={70} onTap={goOn}>
        <LayoutScreen layout={layout} {...saying} />
      </Light>
    )
  return (
    <Light target={target} room="circle" dark={70} onTap={goOn}>
      <LayoutScreen layout={layout} {...saying} taps={{ 'understood~noAction': goOn }} />
    </Light>
  )
}
