/*
 * Draws the steps behind a course card: the warm-up with words, the lesson, and a third card while
 * the child has weak points. The page state says which step is done, current or locked and which
 * one the guide explains; taps go back to its methods. The cards for words and lesson observe that
 * state themselves.
 */
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { levelKey } from '@/core/study/levels'
import { coverOf } from '@/core/study/studyApi'
import { LayoutScreen, preloadLayouts } from '@/layout'
import { seasonOf } from '../course/cardRules'
import { inSeason } from '../course/inSeason'
import { StepCard } from '../course/StepCard'
import { LearningStepsPage } from './LearningStepsPage'

// Runs when the module loads, so the layouts are asked for before the screen is first drawn.
preloadLayouts('commonxxhj', 'compTask1')

/**
 * The outer keys are the values of the page's `guided`. The frame names are the ones the page
 * waits for in its guide events, so renaming one here alone would keep the guide from moving on.
 */
const guides = {
  words: {
    frame_1171275663: {
      description: '点击卡片，开始单词热身，做好课前预习，轻松记单词学口语！',
      type: 7,
      say: 'music/guide/03-B.mp3',
    },
  },
  lesson: {
    frame_1171275664: {
      description: '太棒了！ 接下来，快点击卡片开始核心课程的学习吧！',
      type: 1,
      say: 'music/guide/03-E.mp3',
    },
  },
}

export default screen(LearningStepsPage, ({ state }) => {
  const { item, guided, isWeak } = state
  const season = seasonOf(levelKey({ levelId: item.levelId, isAdvanced: true }))
  // The functions stay the same from one render to the next; Words and Lesson still follow
  // changes, because they are observers.
  const nodes = useMemo(
    () => ({
      frame_1171275663: () => <Words state={state} />,
      frame_1171275664: () => <Lesson state={state} />,
      frame_1171275665: () => (
        <StepCard
          title="薄弱知识点"
          picture="img_step_weak"
          state={state.lessonDone ? 'current' : 'ready'}
          refused={false}
          onTap={state.openReview}
        />
      ),
    }),
    [state],
  )
  return (
    <LayoutScreen
      layout="commonxxhj"
      fit="fitHeight"
      nodes={nodes}
      guides={guided && guides[guided]}
      fills={{ commonxxhj: `bg1/${season}` }}
      pictures={inSeason(season, 'bank', 'jetty', 'reeds_left', 'reeds_right')}
      texts={{ title: item.title }}
      shown={{ frame_1171275665: isWeak }}
      taps={{ comp_btn_back: state.back, frame_1171277316: state.openLevelSelect }}
    />
  )
})

/**
 * Never locked: the warm-up can be opened from the start and again once it is done.
 */
const Words = observer(({ state }: { state: LearningStepsPage }) => (
  <StepCard
    title="单词热身"
    picture="img_step_words"
    state={state.wordsDone ? 'done' : 'current'}
    refused={false}
    onTap={state.openWarmUp}
  />
))

/**
 * Tapping the lesson before the words are done doesn't open it. The page marks 'lesson' as
 * refused, which this card picks up through `refused`.
 */
const Lesson = observer(({ state }: { state: LearningStepsPage }) => {
  // Counts only while the lesson isn't done; a finished lesson shows as done whatever the state of
  // the words.
  const coming = state.wordsDone ? 'current' : 'locked'
  return (
    <StepCard
      title="核心课程"
      picture={addressOnHost(coverOf(state.course))}
      state={state.lessonDone ? 'done' : coming}
      refused={state.refusal.of === 'lesson'}
      onTap={state.openCoreLesson}
    />
  )
})
