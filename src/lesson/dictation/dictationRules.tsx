import { useEffect, useState } from 'react'
import { LayoutScreen } from '@/layout'
import { settings } from '@/platform/settings'
import { showOverlayPopup } from '@/ui/popups/popups'

const shown = 'show-rule'

/** Hear, write, photograph: until the child doesn't want to see it any more. False where it would rather not begin. */
export async function agreeToDictation(): Promise<boolean> {
  if (settings.getFlag(shown) === false) return true
  return new Promise(resolve =>
    showOverlayPopup(dismiss => <WordDictationRuleDialog {...{ dismiss, resolve }} />, { backCloses: true }),
  )
}

function WordDictationRuleDialog({ dismiss, resolve }: { dismiss(): void; resolve(begins: boolean): void }) {
  const [silent, setSilent] = useState(false)
  // However it closes. Who has agreed was quicker.
  useEffect(() => () => resolve(false), [resolve])
  const begin = () => {
    resolve(true)
    dismiss()
  }
  const toggle = () => {
    settings.set(shown, silent)
    setSilent(!silent)
  }
  return (
    <LayoutScreen
      layout="wordLWRule"
      fit="fitHeight"
      shown={{ checked: silent }}
      taps={{ close: dismiss, ok_btn: begin, not_again: toggle }}
    />
  )
}
