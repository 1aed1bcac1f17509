import './reportPoster.css'
import { useCallback, useRef } from 'react'
import { Arriving } from '@/core/screens/Arriving'
import { useLatest } from '@/core/screens/useLatest'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen } from '@/layout'
import { clock } from '@/platform/clock'
import { QrCode } from '@/ui/qr/QrCode'
import type { StudyReport } from './reportApi'

const indexes = [0, 1, 2, 3] as const
const firstMinute = new Date(2024, 7, 1).getTime()
const minute = 60_000

/** The number of a poster: the minutes since the first one. */
export const serialOf = (now: number): string => `N${Math.floor(now / minute) - Math.floor(firstMinute / minute)}`

interface ReportPosterProps {
  report: StudyReport
  /** The address of the picture with the current invitation. */
  slogan?: string | undefined
  /** Called once the poster can be taken as a picture. */
  onReady: (poster: HTMLElement) => void
}

/** The poster for friends. It is drawn outside of the screen, only while it is sent. */
export function ReportPoster({ report, slogan, onReady }: ReportPosterProps) {
  const poster = useRef<HTMLDivElement>(null)
  const ready = useLatest(onReady)
  const whole = useCallback(() => {
    if (poster.current) ready.current(poster.current)
  }, [ready])
  const { score, title, lessonId, wordNum, wordReadTimes, qyvZeroIndex } = report
  const stars = score ?? 0
  return (
    <div ref={poster} className="report-poster">
      <Arriving onWhole={whole}>
        <LayoutScreen
          layout="reportPoster"
          texts={{
            name: `${UserAccount.instance.student.name ?? ''}宝贝`,
            day: `已完成第 ${lessonId ?? ''} 天的英语冒险`,
            title: `《 ${title ?? ''} 》`,
            spoken: wordReadTimes ?? 0,
            words: wordNum ?? 0,
            serial: serialOf(clock.now()),
          }}
          pictures={byName(indexes, index => [
            `img_poster_star_${index}`,
            stars === index + 0.5 ? 'img_poster_star_half' : undefined,
          ])}
          shown={byName(indexes, index => [`img_poster_star_${index}`, stars > index])}
          nodes={{
            code: () => qyvZeroIndex && <QrCode content={qyvZeroIndex} />,
            slogan: slogan ? () => <img src={slogan} alt="" width="100%" /> : undefined,
          }}
        />
      </Arriving>
    </div>
  )
}
