import { useEffect, useMemo } from 'react'
import { preloadScreen } from '@/core/routes/screenRegister'
import { screen } from '@/core/screens/screen'
import { exitApp } from '@/core/startup/leaveApp'
import { PrivacyGate } from '@/core/startup/PrivacyGate'
import { LayoutScreen, preloadLayouts } from '@/layout'
import { showQuestion } from '@/ui/popups/notice'
import { agreementTaps } from '../agreements/openAgreement'
import { LaunchPicture } from './LaunchPicture'

/** A grown-up reads and agrees, once. From then on it is the picture with which the app starts. */
const PrivacyScreen = ({ state }: { state: PrivacyGate }) => {
  const taps = useMemo(
    () => ({
      bt_监护人同意: state.agreeAsGuardian,
      bt_不同意: refuse,
      ...agreementTaps('《用户协议》', '《隐私政策》', '《儿童个人信息保护规则》'),
    }),
    [state],
  )
  useEffect(() => {
    preloadScreen('/one_key_login')
    if (state.showAgreement) preloadLayouts('kivphoneLogin')
    else preloadScreen('/basiclevels_stage')
  }, [state])
  return state.showAgreement ? <LayoutScreen layout="privacy" fit="fitHeight" taps={taps} /> : <LaunchPicture />
}

function refuse(): void {
  showQuestion({
    message: '需要监护人同意，孩子才能开始学习',
    cancelText: '退出',
    confirmText: '再看一看',
    onCancel: exitApp,
  })
}

export default screen(PrivacyGate, PrivacyScreen)
