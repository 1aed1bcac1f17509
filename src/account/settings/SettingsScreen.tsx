import { pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { versionText } from '@/core/startup/checkForPatch'
import { serverConfig } from '@/core/startup/serverConfig'
import { isBasicLevel } from '@/core/study/levels'
import { studyState } from '@/core/study/studyState'
import { logOutToOneKeyLogin } from '@/core/user/session'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, DesignToggle, LayoutScreen } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { chooseSpeed, chooseVolume, hearVolume, switchMusic } from '@/media/sound/soundChoices'
import { AnswerAnalysisToggle, ChineseQuestionsToggle, RoundLengthSlider } from '@/ui/fields/QuizFields'
import { bindPhoneNow } from '@/ui/popups/bindPhone'
import { showQuestion } from '@/ui/popups/notice'
import { ImageThumbSlider } from '@/ui/sliders/Slider'
import { agreementTaps } from '../agreements/agreements'
import { AccountSheet, SettingsSheet } from './SettingsSheet'
import { partOfSpeed, speeds } from './speedRules'

const knob = 92

const difficultyWords = { 0: '标准', 1: '很宽松', 2: '宽松', 3: '严格' } as const

function SettingsScreen({ state }: { state: SettingsSheet }) {
  const { tab, roundLength, hasChatApp } = state
  const { isGuest, info } = UserAccount.instance
  const speed = AppState.instance.globalSpeed
  return (
    <LayoutScreen
      layout="settings"
      texts={{
        speed: `当前语速: ${speed.toFixed(1)}x`,
        minutes: `背单词 ${roundLength.minutes}分钟`,
        difficulty_word: difficultyWords[state.difficulty],
        phone: info?.mobile ? withoutMiddle(info.mobile) : '',
        chat: hasChatApp ? '已绑定' : '未绑定',
        version: versionText(),
      }}
      shown={{
        learning: tab === 'learning',
        in_learning: tab === 'learning',
        account: tab === 'account',
        in_account: tab === 'account',
        unlimited: roundLength.isUnlimited,
        // Only beginners are judged more kindly.
        judging: isBasicLevel(studyState.levelIndex + 1),
        phone_bound: !isGuest,
        bind_phone: isGuest,
        bind_chat: !serverConfig.reviewMode,
        remove_account: serverConfig.accountDeletionEnabled,
        ...byName([1, 2, 3], choice => [`speed_${choice}_chosen`, speeds[choice - 1] === speed]),
      }}
      fills={{ minutes: roundLength.isUnlimited ? '蒙版黑色20%' : undefined }}
      nodes={{
        music: () => (
          <DesignToggle label="背景音乐" value={!SoundEffectPlayer.instance.musicMuted} onChange={switchMusic} />
        ),
        volume: () => (
          <ImageThumbSlider
            image="btn_yltj"
            size={knob}
            label="音量"
            initialValue={AppState.instance.globalVolume}
            onChanged={hearVolume}
            onChangeEnd={chooseVolume}
          />
        ),
        speeds: () => (
          <ImageThumbSlider
            image="btn_yltj"
            size={knob}
            label="语速"
            initialValue={partOfSpeed(AppState.instance.globalSpeed)}
            onChanged={state.drawSpeed}
            onChangeEnd={state.keepSpeed}
          />
        ),
        time: () => <RoundLengthSlider length={roundLength} />,
        zh_questions: () => <ChineseQuestionsToggle />,
        img_answer_on: () => <AnswerAnalysisToggle />,
      }}
      taps={{
        to_learning: state.toLearning,
        to_account: state.toAccount,
        no_limit: roundLength.toggleLimit,
        difficulty: state.turnDifficulty,
        ...byName([1, 2, 3], choice => [`speed_${choice}`, () => chooseSpeed(speeds[choice - 1] ?? 1)]),
        bind_phone: bindPhoneNow,
        bind_chat: state.bindChatApp,
        parents_helper: () => pushRouteByName('/kiv', { initRoute: 'parentHelper' }),
        feedback: () => pushRouteByName('/createForm_page'),
        log_out: askToLogOut,
        remove_account: () => pushRouteByName('/confirm_stage'),
        ...agreementTaps('《用户协议》', '《隐私政策》', '《儿童个人信息保护规则》'),
      }}
    />
  )
}

/** A phone number without the four digits in its middle: "138****8000". */
const withoutMiddle = (phone: string) => `${phone.slice(0, 3)}****${phone.slice(7)}`

function askToLogOut(): void {
  showQuestion({
    message: '要退出登录吗？学过的内容都会留着。',
    cancelText: '退出登录',
    confirmText: '留下来',
    onCancel: logOutToOneKeyLogin,
  })
}

export const learningSettings = screen(SettingsSheet, SettingsScreen)
export const accountSettings = screen(AccountSheet, SettingsScreen)
