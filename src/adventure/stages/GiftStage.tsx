/*
 * Shows the presents listed in the lesson report, up to four standing in rows and more in a
 * running strip. A present first draws an empty place and looks up its own cover in an effect, so
 * the covers arrive independently of one another. The stage has no leaving animation, so it
 * answers the lesson's end with END straight away.
 */
import './gifts.css'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { addressOnHost } from '@/core/startup/serverConfig'
import { PathImage } from '@/ui/pictures/PathImage'
import { RunningStrip } from '@/ui/scroll/RunningStrip'
import type { ContentCard } from '../letter/LetterReport'
import { giftRows, musicCoverName } from './gifts'
import { type StageProps, useStage } from './useStage'

/** The most presents that fit in the place; a longer row moves past. */
const mostStanding = 4

/** The presents that the lesson has brought, just unpacked. */
export const GiftStage = observer((props: StageProps) => {
  const { lesson, report: learnt } = props.host.lesson
  const report = useStage(props, { end: () => report('END') })
  // Without a report there are no cards, so the stage draws an empty place but can still end.
  const cards = learnt?.rewordList ?? []
  const rows = giftRows(cards)
  if (cards.length > mostStanding)
    return (
      <div className="gifts">
        <RunningStrip>
          {cards.map((card, index) => (
            <Present key={card.name} card={card} lessonId={lesson.id} even={index % 2 === 0} />
          ))}
        </RunningStrip>
      </div>
    )
  // Adding the row's number to the card's makes the boxes alternate down as well as across: with
  // four presents the upper row is book, song and the lower one song, book.
  return (
    <div className="gifts" data-rows={rows.length}>
      {rows.map((row, line) => (
        <div key={row.map(({ name }) => name).join()}>
          {row.map((card, index) => (
            <Present key={card.name} card={card} lessonId={lesson.id} even={(line + index) % 2 === 0} />
          ))}
        </div>
      ))}
    </div>
  )
})

function Present({ card, lessonId, even }: { card: ContentCard; lessonId: number; even: boolean }) {
  const [cover, setCover] = useState<string>()
  useEffect(() => {
    void coverOf(card, lessonId).then(setCover)
  }, [card, lessonId])
  // The same empty place stands for a cover still being looked up and for a present that has none.
  if (!cover) return <div className="present" />
  return (
    <div className="present" data-type={card.type}>
      <PathImage className="cover" path={cover} fit="contain" />
      <PathImage className="box" path={`assets/kiv/images/bg_reward_${even ? 'book' : 'song'}.png`} />
    </div>
  )
}

/**
 * The address of a present's cover; undefined where it has none. Covers of lessons that come with the app come with the
 * app, too.
 */
async function coverOf({ type, coverImageUri }: ContentCard, lessonId: number): Promise<string | undefined> {
  if (!type || !presentsWithCover.includes(type)) return undefined
  const builtIn = builtInCover(type, lessonId)
  // The app's own picture wins if it exists. Games and videos have no such path, so they go
  // straight to the address in the card.
  if (builtIn && (await ResourceCache.instance.assetExists(builtIn))) return builtIn
  return coverImageUri ? addressOnHost(coverImageUri) : undefined
}

const presentsWithCover = ['pictureBook', 'audio', 'game', 'video']

function builtInCover(type: string, lessonId: number): string | undefined {
  if (type === 'pictureBook') return `assets/kiv/images/book/${lessonId}.png`
  if (type === 'audio') return `assets/kiv/images/home/music_cover/${musicCoverName(lessonId)}`
  return undefined
}
