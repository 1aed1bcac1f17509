import { notices } from '@/core/notices'
import { byName, preloadWithPictures } from '@/layout'
import { logFailure } from '@/platform/errors'
import { showOverlayPopup } from '@/ui/popups/popups'
import { Agreement } from './Agreement'

/** The texts of the agreements, by the names of their links in the layouts. */
const agreements = {
  '《用户协议》': () => import('./userAgreement.md?raw'),
  '《隐私政策》': () => import('./privacyPolicy.md?raw'),
  '《儿童个人信息保护规则》': () => import('./childrensRules.md?raw'),
}
type AgreementName = keyof typeof agreements

/** Loads the agreements in advance, so that they can be read without a network. */
export function preloadAgreements(): void {
  void preloadWithPictures('agreement')
  for (const load of Object.values(agreements)) load().catch(logFailure)
}

async function openAgreement(name: AgreementName): Promise<void> {
  const text = await agreements[name]().then(
    found => found.default,
    () => undefined,
  )
  if (text === undefined) {
    notices.toast('网络异常，请稍后重试')
    return
  }
  showOverlayPopup(dismiss => <Agreement text={text} onClose={dismiss} />, { backCloses: true })
}

/** The taps that open these agreements, for a layout's `taps`. */
export function agreementTaps<Name extends AgreementName>(...names: Name[]) {
  return byName(names, name => [name, () => openAgreement(name)])
}
