import './results.css'
import { type PointerEvent, useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { Arriving } from '@/core/screens/Arriving'
import { studyState } from '@/core/study/studyState'
import { byName, LayoutScreen, preloadLayouts } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { network } from '@/platform/network'
import { vibrateDevice } from '@/platform/vibration'
import { showOverlayPopup } from '../popups/popups'
import { ExperienceBar } from './ExperienceBar'
import { LevelUpDialog } from './LevelUpDialog'
import { climbAlong, firstStretch, type LearningResult } from './learningResult'
import { largeMedalPath, medalName, paleMedalName, wonStarPath } from './medals'

export interface LearningResultProps {
  /** The layout of the page. */
  layout?: 'learningResult' | 'testPassed' | 'testFailed'
  title: string
  /** The result. Until it is there, the page has its title and its buttons, and the stars fly in later. */
  result?: LearningResult
  /** True where the server has yet to send the result. */
  isComing?: boolean
  leftText?: string
  onLeft?(): void
  rightText?: string
  onRight(): void
}

/** The page after a lesson or a game: stars fly in, the experience grows, and perhaps the child reaches a new rank. */
export function LearningResultView({
  layout = 'learningResult',
  title,
  result = {},
  isComing = false,
  leftText,
  onLeft,
  rightText = '完成',
  onRight,
}: LearningResultProps) {
  const { star = 0, point, comboCount, addExpValue, currentUserExp, isFullLevel } = result
  const [isBeyond, setBeyond] = useState(false)
  const stretch = isBeyond ? 'beyond' : firstStretch(result)
  const climb = climbAlong(result, stretch)
  const isCounted = result.star !== undefined
  useEffect(() => {
    if (isCounted) studyState.lastStars = star
  }, [isCounted, star])

  // Stars and bar wait until the whole page is there.
  const [isThere, setThere] = useState(false)
  const come = useCallback(() => setThere(true), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: Stars that come late are heard as well.
  useEffect(() => {
    if (isThere) void SoundEffectPlayer.instance.playEffect('games/sfx/sfx_star_appear.mp3')
  }, [isThere, isCounted])

  const goOn = useCallback(() => setBeyond(true), [])
  const celebrate = useLevelUp(stretch === 'up' ? result.currentLevelName : undefined, goOn)
  const { barStart = 0, barEnd = 0 } = climb ?? {}
  const nodes = useMemo(
    () => ({
      comp_star1: () => isThere && star > 0 && <WonStar nth={0} turn={-12} />,
      comp_star2: () => isThere && star > 1 && <WonStar nth={1} turn={0} />,
      comp_star3: () => isThere && star > 2 && <WonStar nth={2} turn={12} />,
      bar: () => isThere && <ExperienceBar key={stretch} from={barStart} to={barEnd} onEnd={celebrate} />,
    }),
    [isThere, star, stretch, barStart, barEnd, celebrate],
  )
  return (
    <div className="result-page" data-there={isThere}>
      <Arriving onWhole={come}>
        <LayoutScreen
          layout={layout}
          fit="fitHeight"
          texts={{
            title,
            points_won: `+${point}`,
            combo_won: `+${comboCount}`,
            experience_won: `+${addExpValue}`,
            totalExp: `经验值: ${currentUserExp}`,
            level: climb?.level,
            next_level: climb?.next,
            promise: network.online ? '星星正在飞来……' : undefined,
            '退 出': leftText,
            '继 续': rightText,
          }}
          shown={{
            points: point !== undefined,
            combo: comboCount !== undefined,
            experience: addExpValue !== undefined,
            newPoints: Boolean(result.isNewPoint),
            newCombo: Boolean(result.isNewComboCount),
            comp_levelIcon: climb !== undefined,
            way: !isFullLevel || stretch === 'up',
            left_btn: leftText !== undefined,
            // Empty places would look as if nothing was won.
            ...byName([1, 2, 3], nth => [`star_place_${nth}`, isCounted]),
            later: isComing,
          }}
          pictures={{
            img_level: climb && medalName(climb.level),
            img_next_level: climb?.next && paleMedalName(climb.next),
          }}
          nodes={nodes}
          taps={{ left_btn: onLeft, right_btn: onRight }}
        />
      </Arriving>
      <div className="late-taps" onPointerDown={waitForRest} />
    </div>
  )
}

/**
 * Keeps late taps from closing the result: a child may still be striking at moles, or tapping a button that has gone.
 * Taps that follow each other quickly are ignored, but for no longer than it takes to see the stars.
 */
function waitForRest({ currentTarget }: PointerEvent): void {
  const [cover] = currentTarget.getAnimations()
  cover?.effect?.updateTiming({ delay: Math.min(Number(cover.currentTime) + 600, 3000) })
}

const WonStar = ({ nth, turn }: { nth: number; turn: number }) => (
  <img
    className="won-star"
    src={wonStarPath}
    alt=""
    style={{ '--turn': `${turn}deg`, animationDelay: `${300 + nth * 100}ms` }}
  />
)

/** What happens once the bar is full: the new rank is celebrated, unless the child has gone on meanwhile. */
function useLevelUp(level: string | undefined, then: () => void): () => void {
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])
  // The dialog is loaded while the bar fills.
  useEffect(() => {
    if (!level) return
    preloadLayouts('levelUp')
    new Image().src = largeMedalPath(level)
  }, [level])
  return useCallback(() => {
    if (!level || !isOpen.current) return
    vibrateDevice()
    void SoundEffectPlayer.instance.playEffect('music/ture.mp3')
    showOverlayPopup(dismiss => (
      <LevelUpDialog
        level={level}
        close={() => {
          dismiss()
          then()
        }}
      />
    ))
  }, [level, then])
}
