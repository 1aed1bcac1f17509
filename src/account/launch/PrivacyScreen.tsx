import { useEffect, useMemo } from 'react'
import { notices } from '@/core/notices'
import { preloadScreen } from '@/core/routes/screenRegister'
import { NotYet } from '@/core/screens/Arriving'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { screen } from '@/core/screens/screen'
import { exitApp } from '@/core/startup/leaveApp'
import { PrivacyGate } from '@/core/startup/PrivacyGate'
import { LayoutScreen, preloadLayouts } from '@/layout'
import { showQuestion } from '@/ui/popups/notice'
import { agreementTaps, preloadAgreements } from '../agreements/agreements'

/** The first page, on which a grown-up reads the terms and agrees to them, once. */
const PrivacyScreen = ({ state }: { state: PrivacyGate }) => {
  const taps = useMemo(
    () => ({
      bt_监护人同意: state.agreeAsGuardian,
      refuse,
      ...agreementTaps('《用户协议》', '《隐私政策》', '《儿童个人信息保护规则》'),
    }),
    [state],
  )
  const { showAgreement } = state
  useEffect(() => {
    if (showAgreement === undefined) return
    const preload = () => {
      preloadScreen('/one_key_login')
      if (!showAgreement) return preloadScreen('/basiclevels_stage')
      preloadLayouts('kivphoneLogin')
      preloadAgreements()
    }
    // The next pages are loaded while the grown-up reads, once this page can be seen.
    if (showAgreement) void untilPagesAreThere().then(preload)
    else preload()
  }, [showAgreement])
  return showAgreement ? <LayoutScreen layout="privacy" fit="fitHeight" taps={taps} /> : <NotYet />
}

function refuse(): void {
  showQuestion({
    message: '需要监护人同意，孩子才能开始学习',
    cancelText: '退出',
    confirmText: '再看一看',
    onCancel: async () => {
      await exitApp()
      // Where the app can't close itself, the parent is asked to do it.
      notices.toast('现在可以关掉这个页面了')
    },
  })
}

export default screen(PrivacyGate, PrivacyScreen)
