/*
 * Lays out the word home page from its WordsHomeStage: texts, progress and pictures come from the
 * current pack, and each tap leads to a method of the state or to another page. Whether words are
 * due decides which start parts are in sight. The settings panel lies over the page while the
 * state says so, and the visitors are drawn last.
 */
import { useMemo } from 'react'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { navigationGuideSeen, openChoosePageAndMarkGuide } from '@/core/user/enterArea'
import { LayoutScreen } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { openStudyNotes } from '@/notes'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { HomeVisitors } from '@/visitors'
import { DifficultyLevelChart } from './DifficultyLevelChart'
import { SettingsPanel } from './SettingsPanel'
import { WordsHomeStage } from './WordsHomeStage'

const WordsHomeStageScreen = ({ state }: { state: WordsHomeStage }) => {
  const { pack, partner } = state
  // Due words bring up both runaway parts and hide start_first; with none due it is the other way
  // round.
  const isDue = pack.reviewableCount > 0
  // Only a fully learnt pack, such as 9 of 9, changes the label, in step with startPackLearning,
  // which then moves on to another pack.
  const start = state.learnt === 1 ? '学新单词' : undefined
  // The table is built once for each state, so whatever may change must be read when a tap comes,
  // not here.
  const taps = useMemo(() => placesAround(state), [state])
  return (
    <>
      <LayoutScreen
        layout="BeatsWordsStage"
        fit="fitHeight"
        texts={{
          '小学必背词汇-级别1': pack.title,
          des: pack.description,
          '1000': pack.wordCount,
          percent: `${pack.learnedCount}/${pack.wordCount}`,
          start_label: start,
          start_later_label: start,
        }}
        progress={{ rectangle_57451: state.learnt }}
        pictures={{ img_boy: pack.coverImageUrl ?? undefined, img_avatar_mr: state.avatar }}
        shown={{
          runaway_far: isDue,
          runaway_near: isDue,
          start_first: !isDue,
          giver: false,
          btn_daohang: !navigationGuideSeen(),
        }}
        nodes={{
          // The figure belongs to the partner, which the state holds, so this view only shows it.
          frame_1171279446: () => <SkeletonCharacterView player={partner.figure} />,
          comp_difficulty_info: () => <DifficultyLevelChart counts={pack.difficultyLevels} />,
        }}
        taps={taps}
      />
      {state.settingsOpen && <SettingsPanel close={state.closeSettings} />}
      <HomeVisitors home="words" />
    </>
  )
}

/** Where the parts of the page lead, by their names in the layout. */
const placesAround = (state: WordsHomeStage) => ({
  frame_1171279446: state.startReview,
  frame_1171278700: state.startPackLearning,
  frame_1171278386: state.openProfile,
  frame_1171279277: openChoosePageAndMarkGuide,
  frame_1171278393: openStudyNotes,
  frame_1171278670: state.openSettings,

  // On the table: words, packs, albums, record, games, ranking, the child's own words
  frame_1171276281: () => state.visit('/wordslist_stage', state.packTemplateId),
  frame_1171278701: state.openPacks,
  // Opened without visit, so this page isn't refreshed on the way back.
  frame_1171278394: () => pushRouteByName('/album_stage'),
  // The arrow function reads the number at the tap, so it is right even after another pack was
  // taken.
  frame_1171276280: () => pushRouteByName('/record_stage', state.packTemplateId),
  frame_1171278725: () => pushRouteByName('/game_stage'),
  'Frame 1171278392': () => runIfPhoneBound(() => pushRouteByName('/rank_stage')),
  // Goes through visit, since the counts on this page may differ after the child has learnt there.
  my_words: () => state.visit('/beat_mywords'),
})

export default screen(WordsHomeStage, WordsHomeStageScreen)
