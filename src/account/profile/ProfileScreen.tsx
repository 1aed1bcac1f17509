import './profile.css'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { studyState } from '@/core/study/studyState'
import { ScoreNotifier } from '@/core/user/ScoreNotifier'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { SkillRadar } from '@/lesson'
import { gemCount } from '@/store'
import { ProfileEdit } from './ProfileEdit'
import { ProfileInReview, ProfilePage, ProfileToEdit } from './ProfilePage'

function ProfileScreen({ state }: { state: ProfilePage }) {
  const { student } = UserAccount.instance
  const { levelInfo, challenge, levelTest, editing } = state
  const { cardCount, sentenceCount } = studyState.counts
  // A figure that couldn't be loaded is left out, and not shown as 0.
  const daysInRow = challenge?.daysInRow ?? challenge?.continueDays
  const toNotes = () => pushRouteByName('/studyNotes')
  return (
    <>
      <LayoutScreen
        layout="profile"
        fit="fitHeight"
        texts={{
          name: student.name || '小朋友',
          level: levelInfo?.level ?? '',
          alignment: [levelInfo?.cambridge_alignment, levelInfo?.china_school_grade].filter(Boolean).join('  '),
          days_count: daysInRow == null ? '-' : `${daysInRow}天`,
          words_count: cardCount ?? '-',
          sentences_count: sentenceCount ?? '-',
          gem_count: gemCount(),
          coin_count: ScoreNotifier.instance.restScore,
        }}
        pictures={{ img_child_girl: student.sex === 'boy' ? 'img_child_boy' : undefined }}
        shown={{ no_skills: !levelTest, coins: !state.inReview }}
        nodes={{
          skills: () => <SkillRadar size={450} test={levelTest} />,
        }}
        taps={{
          days: () => pushRouteByName('/continuousLearningDetails', challenge),
          words: toNotes,
          sentences: toNotes,
          gems: () => state.open('/jewelry_store'),
          coins: () => state.open('/kiv', { initRoute: 'intergralMall' }),
          test: state.askForLevelTest,
          edit: state.edit,
          settings: () => pushRouteByName('/user_setting'),
        }}
      />
      {editing && <ProfileEdit state={state} />}
    </>
  )
}

export const profile = screen(ProfilePage, ProfileScreen)
export const profileInReview = screen(ProfileInReview, ProfileScreen)
export const profileToEdit = screen(ProfileToEdit, ProfileScreen)
