import { byName, LayoutScreen } from '@/layout'
import { showOverlayPopup } from '@/ui/popups/popups'
import { type CourseAbout, wordPictures } from './courseAbout'

const places = [1, 2, 3, 4] as const

const forParents = ['skill', 'grammar1', 'task'] as const

/** What a course brings, to look through. */
export function showStudyGoals(about: CourseAbout): void {
  const { sentence, skill, grammar, pbl } = about
  const { new_vocab } = about.vocab_dialog
  // No gap where one is missing.
  const told = [skill, grammar.grammar_point, pbl].filter(Boolean)
  const pictures = wordPictures(about)
  showOverlayPopup(dismiss => (
    <LayoutScreen
      layout="studyGoals"
      fit="fitHeight"
      taps={{ 'studyGoals~noAction': dismiss, close: dismiss }}
      shown={byName(places, place => [`word${place}`, place <= new_vocab.length])}
      pictures={byName(places, place => [`img_word${place}`, pictures[place - 1]])}
      texts={{
        ...byName(places, place => [`vocab${place}`, new_vocab[place - 1] ?? '']),
        ...byName([1, 2, 3] as const, place => [`sentence${place}`, sentence[place - 1] ?? '']),
        ...byName(forParents, name => [name, told[forParents.indexOf(name)] ?? '']),
      }}
    />
  ))
}
