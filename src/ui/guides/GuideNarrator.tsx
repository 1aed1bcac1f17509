import { debugLog } from '@/platform/log'
import './guides.css'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { appEventsOfType, postAppEvent } from '@/core/events/appEvents'
import { useNeed } from '@/core/screens/Arriving'
import { inPieces, placeWithin, TapScaleButton } from '@/layout'
import { guideMascot, SkeletonCharacterView } from '@/media/animation'
import { OneVoice } from '@/media/sound/OneVoice'
import { useAsksChild } from '../asksChild'
import { TapHint } from '../motion/CardEffects'
import type { Box } from '../pictures/CutoutMask'
import { stepAside } from './highlightRect'

export interface Explanation {
  /** A number for where Moq stands, and whether he has a button: see `places`. */
  type: number
  description: string
  /** The sound of what Moq says. */
  say?: string
  /** True where the child is to speak and not to tap: Moq shows how. */
  speaks?: boolean
}

interface Place {
  /** Where Moq stands, as a part of the free width: 0 is the left edge. */
  across: number
  raised?: boolean
  mirrored?: boolean
  /** True where Moq has a button. Without one, the child goes on by doing what is explained. */
  button?: boolean
}

const places: readonly Place[] = [
  { across: 0.05 },
  { across: 0.05, button: true },
  { across: 0.5 },
  { across: 0.5, button: true },
  { across: 0.5, mirrored: true },
  { across: 0.5, mirrored: true, button: true },
  { across: 0.95, mirrored: true },
  { across: 0.95, mirrored: true, button: true },
  { across: 0.5, raised: true },
]

/** How many characters have room on a line of Moq's paper. */
const lineLength = 17

/** The edge of Moq's button, below which the light begins. */
const edge = 16

interface NarratorProps extends Explanation {
  /** The name of the explanation. The button posts the event "guide" with it, and the screen then takes Moq away. */
  guide: string
  /** How high Moq stands at type 8, as a part of the free height. */
  raised: number
  /** The part of the page that Moq explains. */
  target?: Box | undefined
}

/** Moq explains what is on the screen. With the next explanation he begins anew: no button of the last one is left. */
export const GuideNarrator = (explanation: NarratorProps) => (
  <OneExplanation key={explanation.description} {...explanation} />
)

function OneExplanation({ guide, raised, type, description, say, speaks, target }: NarratorProps) {
  useAsksChild()
  const place = places[type]
  const [moq, setMoq] = useState<ReturnType<typeof guideMascot>>()
  const [ready, setReady] = useState(false)
  // The page only goes dark once Moq is there to say why.
  useNeed(!ready)

  useEffect(() => {
    debugLog('xxxxxx buildLumoGuide')
    debugLog(`${guide === 'spineMask' ? 'TutorialWidget' : 'GuideWidget'}::: buildLumoContainer`)
    const player = guideMascot()
    const voice = new OneVoice()
    let left = false
    setMoq(player)
    const speak = async (clip: string) => {
      await player.play('teaching/speak1_1')
      if (left) return
      void player.play('teaching/speak1_2', true)
      // Moq closes his mouth also where his voice is cut off.
      await voice.say(clip)
      debugLog('say complete')
      void player.playInTurn('teaching/speak1_3', speaks ? 'teaching/showsSpeaking' : 'teaching/stand')
    }
    void player.loaded.then(() => {
      if (left) return
      debugLog('onInitialized: build animation')
      setReady(true)
      if (say) void speak(say)
    })
    const leave = () => {
      left = true
      voice.stop()
    }
    // The microphone may be open before he is out of sight.
    const ignore = appEventsOfType('guide').listen(({ value }) => {
      if (value === guide) leave()
    })
    return () => {
      ignore()
      leave()
      player.dispose()
    }
  }, [say, speaks, guide])

  const box = useRef<HTMLDivElement>(null)
  const lit = target && `${Math.round(target.width)} ${Math.round(target.height)}`
  const [aside, setAside] = useState(0)
  const leaveLight = useEffectEvent(() => {
    const words = box.current?.querySelector('p')
    const page = box.current?.parentElement
    if (!box.current || !words || !page || !target) return
    const ownBox = placeWithin(page, box.current)
    const wordsBox = placeWithin(page, words)
    // A page that comes back into sight is measured again, and he may stand aside already.
    const y = wordsBox.y - aside
    const coveredBox = { x: wordsBox.x, y, width: wordsBox.width, height: ownBox.y + ownBox.height + edge - wordsBox.y }
    setAside(stepAside(coveredBox, target, page.offsetHeight))
  })
  useLayoutEffect(() => {
    // Done once for each explanation and size of the window: Moq doesn't move while he speaks.
    if (ready && lit) leaveLight()
  }, [ready, lit])

  const goOn = () => {
    debugLog(`touch xxxx ${guide} touch xxxx`)
    postAppEvent('guide', guide)
  }

  if (!place) return null
  const { across, mirrored, button } = place
  const down = place.raised ? raised : 0.9
  const at = {
    left: `${across * 100}%`,
    top: `${down * 100}%`,
    translate: `${-across * 100}% calc(${-down * 100}% + ${aside}px)`,
  }
  return (
    <div ref={box} className="tutorial" style={at}>
      <div className="speaker">
        {moq && <SkeletonCharacterView player={moq} boundsOf="teaching/stand" mirrored={mirrored} />}
        {ready && (
          <p>
            <span>{inPieces(description, Math.ceil(description.length / lineLength), lineLength, true)}</span>
          </p>
        )}
      </div>
      {ready && button && (
        <TapScaleButton className="on" onTap={goOn}>
          下一步
          {(!target || speaks) && <TapHint unit="var(--px)" />}
        </TapScaleButton>
      )}
    </div>
  )
}
