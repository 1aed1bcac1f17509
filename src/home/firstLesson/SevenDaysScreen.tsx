import { cardPath } from '@/core/resources/courseAssets'
import { screen } from '@/core/screens/screen'
import { isAdventure } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen } from '@/layout'
import { speechStats } from '@/media/speech/SpeechStats'
import { WelcomeFireworks } from '@/ui/motion/WelcomeFireworks'
import { starsOfThree } from '../course/cardRules'
import { wordPictures } from '../course/courseAbout'
import { SevenDays } from './SevenDays'

const words = [1, 2, 3, 4] as const
const sentences = [1, 2] as const
const days = [1, 2, 3, 4, 5, 6, 7] as const

const card = (name: string | undefined) => name && cardPath(name)

export default screen(SevenDays, ({ state: { args, about, days: following, close } }) => {
  const { new_vocab = [] } = about?.vocab_dialog ?? {}
  const { new_vocab: learnt = [], review_vocab: reviewed = [] } = about?.words ?? {}
  const spoken = speechStats.report.asrCount
  const pictures = wordPictures(about)
  const sentence = about?.sentence ?? []
  const { course } = args
  const ofLesson = () => studyState.lastStars ?? Math.round(3 * (course.stageStar[1] ?? 1))
  const stars = isAdventure(course) ? starsOfThree(course) : ofLesson()
  return (
    <>
      <LayoutScreen
        layout="7dayPlan"
        fit="fitHeight"
        texts={{
          dear: `Dear ${UserAccount.instance.student.name || 'friend'},`,
          vocab1: `新  词: ${learnt.join('、')}`,
          vocab2: `复习词: ${reviewed.join('、')}`,
          words_known_count: `${learnt.length}词`,
          sentences_known_count: `${sentence.length}句`,
          spoken_count: `${spoken}次`,
          ...byName(words, place => [`says_${place}`, new_vocab[place - 1] ?? '']),
          ...byName(sentences, place => [`sentence_${place}`, sentence[place - 1] ?? '']),
          ...byName(days, place => [`text_${place}`, following[place - 1]?.says]),
        }}
        pictures={{
          img_dx3: `img_dx${stars}`,
          ...byName(words, place => [`img_word_${place}`, pictures[place - 1]]),
          ...byName(days, place => [`img_day_${place}`, card(following[place - 1]?.card)]),
        }}
        shown={{
          vocab1: learnt.length > 0,
          vocab2: reviewed.length > 0,
          spoken: spoken > 0,
          ...byName(words, place => [`word_${place}`, place <= new_vocab.length]),
          ...byName(sentences, place => [`sentence_row_${place}`, place <= sentence.length]),
        }}
        taps={{ btn_back: close, go_on: close }}
      />
      <WelcomeFireworks />
    </>
  )
})
