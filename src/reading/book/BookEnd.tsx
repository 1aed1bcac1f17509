import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { PageStackContext } from '@/core/routes/PageContext'
import { byName, LayoutScreen } from '@/layout'
import { childPicture } from '@/ui/pictures/childFace'
import { CircularPicture } from '@/ui/pictures/PathImage'
import type { PictureBookReader } from './PictureBookReader'
import { starsFor } from './readingScore'

interface EndProps {
  state: PictureBookReader
}

const numbers = [1, 2, 3] as const

/** The part of the last page about the child's own reading: plays it, or begins it where nothing was read yet. */
export const OwnRecord = observer(({ state }: EndProps) => {
  const hasRead = state.child.readings.size > 0
  return (
    <LayoutScreen
      layout="bookRecord"
      nodes={{ face: () => <CircularPicture path={childPicture()} size={220} /> }}
      shown={{ play_own: hasRead, read_first: !hasRead }}
      taps={{ play_own: state.replay, read_first: state.readAgain }}
    />
  )
})

export const Stars = observer(({ state }: EndProps) => {
  const stack = useContext(PageStackContext)
  const stars = starsFor(state.child.score)
  return (
    <LayoutScreen
      layout="bookStars"
      texts={{ title: state.title }}
      shown={{ ...byName(numbers, number => [`star_${number}`, number <= stars]), share: stars > 0 }}
      nodes={{ dots: () => <PageDots state={state} /> }}
      taps={{ share: state.share, again: state.readAgain, next_book: () => stack && state.goToNextBook(stack) }}
    />
  )
})

/** One dot for each page; green pages were read well. */
const PageDots = observer(({ state }: EndProps) => (
  <div className="page-dots">
    {state.pages.map((_, page) => {
      const reading = state.child.readings.get(page)
      const marks = reading && (reading.score >= 60 ? 'well' : 'fairly')
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: pages never change places
        <span key={page} data-read={marks}>
          {page + 1}
        </span>
      )
    })}
  </div>
))
