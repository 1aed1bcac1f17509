import { serverConfig } from '@/core/startup/serverConfig'
import { byName, LayoutScreen } from '@/layout'
import { showOverlayPopup } from '@/ui/popups/popups'
import type { CourseAbout } from './courseAbout'

const places = [1, 2, 3, 4] as const

const forParents = ['skill', 'grammar1', 'task'] as const

/** What a course brings, to look through. */
export function showStudyGoals({ vocab_dialog, sentence, skill, grammar, pbl }: CourseAbout): void {
  const { new_vocab, images } = vocab_dialog
  // No gap where one is missing.
  const told = [skill, grammar.grammar_point, pbl].filter(Boolean)
  const card = (place: number) => {
    const name = images[place - 1]
    return name && `${serverConfig.resourceSourceUrl}courses/cards/${name}.webp`
  }
  showOverlayPopup(dismiss => (
    <LayoutScreen
      layout="studyGoals"
      fit="fitHeight"
      taps={{ 'studyGoals~noAction': dismiss, close: dismiss }}
      shown={byName(places, place => [`word${place}`, place <= new_vocab.length])}
      pictures={byName(places, place => [`img_word${place}`, card(place)])}
      texts={{
        ...byName(places, place => [`vocab${place}`, new_vocab[place - 1] ?? '']),
        ...byName([1, 2, 3] as const, place => [`sentence${place}`, sentence[place - 1] ?? '']),
        ...byName(forParents, name => [name, told[forParents.indexOf(name)] ?? '']),
      }}
    />
  ))
}
