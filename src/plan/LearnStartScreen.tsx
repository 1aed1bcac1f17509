/*
 * Draws one of three layouts for choosing where a child begins, according to the track of the
 * state. The two tracks with levels mark the chosen card and describe its level from info, which
 * follows each tap through choose. The third has no levels, only a picture and the button. That
 * button leads to begin in all three, and begin itself decides whether a plan is saved or the
 * textbooks open.
 */
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import type { LevelInfo } from '@/core/study/levels'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen } from '@/layout'
import { LearnStart } from './LearnStart'

/**
 * Pairs each card of the first layout with its level; the card's name also gives the name of its
 * mark, as in "frame_1171278182_chosen".
 */
const beginners = [
  ['frame_1171278182', 1],
  ['frame_1171278183', 2],
  ['frame_1171278184', 3],
  ['frame_1171278185', 4],
  ['frame_1171278186', 5],
] as const
/**
 * The numbers start again at 1 here: they count within this track, not along the row of all
 * levels.
 */
const levels = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17] as const

export default screen(LearnStart, ({ state }) => {
  const { track, level, info, choose, begin } = state
  const taps = { btn_back: () => popCurrentPage(), frame_1171278700: begin }
  // Without a matching level, info is undefined and so are these texts, rather than labels with
  // nothing behind them.
  const figures = {
    phonetics: info && `语音: ${spoken(info)}`,
    grammar: info && `语法: ${info.competency_description?.grammar ?? ''}`,
    topics: info && `话题: ${info.competency_description?.topics ?? ''}`,
  }
  if (track === 1)
    return (
      <LayoutScreen
        layout="learnStart1"
        fit="fitHeight"
        shown={byName(beginners, ([card, its]) => [`${card}_chosen`, its === level])}
        taps={{ ...taps, ...byName(beginners, ([card, its]) => [card, () => choose(its)]) }}
        texts={{
          ...figures,
          '89': info?.core_vocabulary_cumulative ?? undefined,
          '30': info?.core_sentence_patterns_cumulative ?? undefined,
          '600': info?.listening_vocabulary_input_cumulative ?? undefined,
          '300': info?.listening_sentence_patterns_input_cumulative ?? undefined,
        }}
      />
    )
  if (track === 2)
    return (
      <LayoutScreen
        layout="learnStart2"
        fit="fitHeight"
        shown={byName(levels, its => [`level_${its}_chosen`, its === level])}
        taps={{
          ...taps,
          test: () => pushRouteByName('/lesson_description'),
          ...byName(levels, its => [`level_${its}`, () => choose(its)]),
        }}
        texts={{
          ...figures,
          level: info?.level,
          starers: info?.cambridge_alignment,
          grades: info?.china_school_grade ?? undefined,
          '90': info?.core_vocabulary_cumulative ?? undefined,
          '74': info?.core_sentence_patterns_cumulative ?? undefined,
        }}
      />
    )
  // Any value other than "boy" shows the girl, so exactly one of the two pictures appears.
  const isBoy = UserAccount.instance.student.sex === 'boy'
  return <LayoutScreen layout="learnStart3" fit="fitHeight" shown={{ boy: isBoy, girl: !isBoy }} taps={taps} />
})

/**
 * Only null or undefined leads on to the next choice; an empty phonetics text is kept as it is.
 */
const spoken = ({ competency_description: about }: LevelInfo) => about?.phonetics ?? about?.listening_and_speaking ?? ''
