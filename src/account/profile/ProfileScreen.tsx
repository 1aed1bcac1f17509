import './profile.css'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { studyState } from '@/core/study/studyState'
import { ScoreNotifier } from '@/core/user/ScoreNotifier'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen, RadarChartView } from '@/layout'
import { gemCount } from '@/store'
import { ProfileEdit } from './ProfileEdit'
import { ProfileInReview, ProfilePage, ProfileToEdit } from './ProfilePage'

const corners = ['听', '写', '读', '说']

function ProfileScreen({ state }: { state: ProfilePage }) {
  const { student } = UserAccount.instance
  const { levelInfo, challenge, skills, editing } = state
  const { cardCount, sentenceCount } = studyState.counts
  // What couldn't be had isn't nothing.
  const daysInRow = challenge && `${challenge.daysInRow || challenge.continueDays || 0}天`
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
          days_count: daysInRow ?? '-',
          words_count: cardCount ?? '-',
          sentences_count: sentenceCount ?? '-',
          gem_count: AppState.instance.storeSettings ? gemCount() : '-',
          coin_count: ScoreNotifier.instance.restScore,
        }}
        pictures={{ img_child_girl: student.sex === 'boy' ? 'img_child_boy' : undefined }}
        shown={{ no_skills: !skills, coins: !state.inReview }}
        nodes={{
          skills: () => (
            <RadarChartView
              size={450}
              axes={corners}
              values={skills ? [skills.listening, skills.writing, skills.reading, skills.speaking] : []}
              areaColours={['#a5cf4a99', '#74ad0999']}
              lineColour="#74ad09"
            />
          ),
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
