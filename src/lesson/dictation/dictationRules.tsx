import { useState } from 'react'
import { AppState } from '@/core/startup/AppState'
import { LayoutScreen } from '@/layout'
import { settings } from '@/platform/settings'
import { askOverPage } from '@/ui/popups/popups'

/** The name of the setting by which a child hides the rules of the dictation. */
const storedAs = () => `${AppState.instance.settingKeyPrefix}show-rule`

/**
 * Shows how a dictation goes (hear, write, photograph), until the child doesn't want to see it any more. False where it
 * would rather not begin.
 */
export async function agreeToDictation(): Promise<boolean> {
  if (settings.getFlag(storedAs()) === false) return true
  const begins = await askOverPage<boolean>(answer => <WordDictationRuleDialog answer={answer} />, { backCloses: true })
  return begins ?? false
}

function WordDictationRuleDialog({ answer }: { answer: (begins: boolean) => void }) {
  const [silent, setSilent] = useState(false)
  const toggle = () => {
    settings.set(storedAs(), silent)
    setSilent(!silent)
  }
  return (
    <LayoutScreen
      layout="wordLWRule"
      fit="fitHeight"
      shown={{ checked: silent }}
      taps={{ close: () => answer(false), ok_btn: () => answer(true), not_again: toggle }}
    />
  )
}
