import { useState } from 'react'
import { childSettings } from '@/core/user/childSettings'
import { LayoutScreen } from '@/layout'
import { askOverPage } from '@/ui/popups/popups'

/** The setting by which a child hides the rules of the dictation. */
const showsRules = 'show-rule'

/**
 * Shows how a dictation goes (hear, write, photograph), until the child doesn't want to see it any more. False where it
 * would rather not begin.
 */
export async function agreeToDictation(): Promise<boolean> {
  if (childSettings.getFlag(showsRules) === false) return true
  const begins = await askOverPage<boolean>(answer => <WordDictationRuleDialog answer={answer} />, { backCloses: true })
  return begins ?? false
}

function WordDictationRuleDialog({ answer }: { answer: (begins: boolean) => void }) {
  const [silent, setSilent] = useState(false)
  const toggle = () => {
    childSettings.set(showsRules, silent)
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
