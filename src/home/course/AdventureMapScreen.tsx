/*
 * Draws the page of an adventure from its `AdventureMap` state, which loads the texts, book and
 * song and handles the taps. The layout supplies the places; this code fills them with values and
 * hides what the state has not found. Each of the four parts is a component of its own that reads
 * its progress, stars and refusal from the same state.
 */
import { observer } from 'mobx-react-lite'
import { partLook, partState } from '@/adventure'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { coverOf } from '@/core/study/studyApi'
import { byName, LayoutScreen, preloadLayouts } from '@/layout'
import { starPicture } from '@/ui/results/starPicture'
import { AdventureMap } from './AdventureMap'
import { coursePageValues, courseTitle, wordPictures } from './courseAbout'
import { StepCard } from './StepCard'
import { showStudyGoals } from './showStudyGoals'

preloadLayouts('AdventureStage', 'compTask1')

const numbers = [1, 2, 3] as const
const parts = [1, 2, 3, 4] as const

export default screen(AdventureMap, ({ state }) => {
  const { item, about, book, song } = state
  const words = wordPictures(about)
  // What failed to load or came too late is hidden rather than left empty: with two word pictures
  // the third place disappears, and the frog shows exactly where there is no song. The sentence
  // falls back on the title of the item.
  return (
    <LayoutScreen
      layout="AdventureStage"
      fit="fitHeight"
      nodes={byName(parts, part => [`part${part}`, () => <Part state={state} index={part - 1} />])}
      pictures={{
        ...byName(numbers, number => [`img_new_word${number}`, words[number - 1]]),
        img_book_cover: book?.coverImageUri ? addressOnHost(book.coverImageUri) : undefined,
        img_song_cover: song?.coverImageUri ? addressOnHost(song.coverImageUri) : undefined,
      }}
      texts={{
        title: courseTitle(item, about),
        sentence: about?.sentence[0] ?? item.title,
        ...coursePageValues(about),
      }}
      shown={{
        goals: about !== undefined,
        counts: about?.total_words != null,
        book: book !== undefined,
        song: song !== undefined,
        frog: song === undefined,
        ...byName(numbers, number => [`img_new_word${number}`, number <= words.length]),
      }}
      taps={{
        btn_back: state.leave,
        // Beginners learn no grammar.
        goals: () => {
          if (about) showStudyGoals({ ...about, grammar: { example: [] } })
        },
        book: state.readPictureBook,
        song: state.openSong,
      }}
    />
  )
})

/**
 * Counted from 0, so this is the second part.
 */
const storyIndex = 1

/**
 * Stars, refusals and taps count the parts from 0, while `partLook` and `partState` count from 1,
 * hence the `index + 1`. The refusal is marked with the same bare index, so just the tapped card
 * shakes.
 */
const Part = observer(({ state, index }: { state: AdventureMap; index: number }) => {
  const { title, scene } = partLook(index + 1)
  return (
    <StepCard
      title={title}
      state={partState(state.reached, index + 1)}
      // The story has the picture of its own lesson.
      picture={index === storyIndex ? addressOnHost(coverOf(state.item)) : `img_part_${scene}`}
      star={starPicture(state.starOf(index))}
      refused={state.refusal.of === index}
      onTap={() => state.openPart(index)}
    />
  )
})
