/*
 * Sums up a lesson on the 7dayPlan layout: its words, sentences and stars, and a text and picture
 * for each of the next seven days. SevenDays supplies the lesson's content and the days, which are
 * empty until it has loaded, so each value has a fallback. The spoken count and the last stars
 * come from shared objects outside that state. Both buttons close the page.
 */
import { cardPath } from '@/core/resources/courseAssets'
import { screen } from '@/core/screens/screen'
import { isAdventure } from '@/core/study/courseItem'
import { studyState } from '@/core/study/studyState'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen } from '@/layout'
import { speechStats } from '@/media/speech/SpeechStats'
import { WelcomeFireworks } from '@/ui/motion/WelcomeFireworks'
import { starsOfThree } from '../course/cardRules'
import { wordPictures } from '../course/courseAbout'
import { SevenDays } from './SevenDays'

/**
 * The layout's names count from 1 and the lists from 0, hence each "number - 1" below. Entries
 * beyond these places aren't drawn.
 */
const words = [1, 2, 3, 4] as const
const sentences = [1, 2] as const
const days = [1, 2, 3, 4, 5, 6, 7] as const

/**
 * A day without a card has an empty name, which is passed on as it is instead of being made into a
 * path.
 */
const card = (name: string | undefined) => name && cardPath(name)

export default screen(SevenDays, ({ state: { args, about, days: following, close } }) => {
  // These words fill the four places with pictures; the joined list and the word count use those
  // of about.words, so the two may differ.
  const { new_vocab = [] } = about?.vocab_dialog ?? {}
  const { new_vocab: newWords = [], review_vocab: reviewedWords = [] } = about?.words ?? {}
  const spokenCount = speechStats.report.asrCount
  const pictures = wordPictures(about)
  const sentence = about?.sentence ?? []
  const { course } = args
  // Stars of 0 are kept, since only a missing value falls back to the course. There 0.5 gives 2 of
  // 3 stars, and a missing second stage gives all 3.
  const ofLesson = () => studyState.lastStars ?? Math.round(3 * (course.stageStar[1] ?? 1))
  const stars = isAdventure(course) ? starsOfThree(course) : ofLesson()
  return (
    <>
      <LayoutScreen
        layout="7dayPlan"
        fit="fitHeight"
        texts={{
          dear: `Dear ${UserAccount.instance.student.name || 'friend'},`,
          vocab1: `新  词: ${newWords.join('、')}`,
          vocab2: `复习词: ${reviewedWords.join('、')}`,
          words_known_count: `${newWords.length}词`,
          sentences_known_count: `${sentence.length}句`,
          spoken_count: `${spokenCount}次`,
          ...byName(words, number => [`says_${number}`, new_vocab[number - 1] ?? '']),
          ...byName(sentences, number => [`sentence_${number}`, sentence[number - 1] ?? '']),
          ...byName(days, number => [`text_${number}`, following[number - 1]?.says]),
        }}
        pictures={{
          img_dx3: `img_dx${stars}`,
          ...byName(words, number => [`img_word_${number}`, pictures[number - 1]]),
          ...byName(days, number => [`img_day_${number}`, card(following[number - 1]?.card)]),
        }}
        shown={{
          vocab1: newWords.length > 0,
          vocab2: reviewedWords.length > 0,
          spoken: spokenCount > 0,
          ...byName(words, number => [`word_${number}`, number <= new_vocab.length]),
          ...byName(sentences, number => [`sentence_row_${number}`, number <= sentence.length]),
        }}
        taps={{ btn_back: close, go_on: close }}
      />
      <WelcomeFireworks />
    </>
  )
})
