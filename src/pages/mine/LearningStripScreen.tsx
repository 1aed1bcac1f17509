/*
 * Shows the panels in a strip that turns page by page, inside an outer layout. The strip reports
 * its page, which picks the picture of the dots, and hands out a function for turning, which the
 * panels' forward buttons call.
 */
import { useRef, useState } from 'react'
import { useWayBack } from '@/core/routes/useWayBack'
import { LayoutScreen } from '@/layout'
import { PagedStrip } from '@/ui/scroll/PagedStrip'
import './learningStrip.css'

const panels = [
  { title: '听懂', line: '在故事里，听懂新单词' },
  { title: '开口', line: '敢说，每一句都有回应' },
  { title: '会用', line: '用英语买水果、做客、交朋友' },
  { title: '记牢', line: '单词想逃跑？边玩边抓回来' },
]
const step = 1356
/**
 * Page 0 has the bare name: img_learning, then img_learning_1 and so on.
 */
const numbered = (picture: string, page: number) => (page ? `${picture}_${page}` : picture)

/** The page that tells parents what their child learns here. */
export default function LearningStripScreen() {
  const leave = useWayBack()
  const [page, setPage] = useState(0)
  // A ref is enough, as only taps use the function and its arrival needn't draw the page again.
  const turnTo = useRef<(page: number) => void>(null)
  return (
    <LayoutScreen
      layout="showAds"
      fit="fitHeight"
      pictures={{ img_learning_dots: numbered('img_learning_dots', page) }}
      taps={{ btn_back: leave }}
      nodes={{
        // The padding lets the first and last panels stand in the middle: a width of 1600 gives
        // (1600 - 1356) / 2 = 122 on either side.
        strip: ({ width }) => (
          <PagedStrip
            pageWidth={step}
            onPage={setPage}
            onReady={turn => {
              turnTo.current = turn
            }}
          >
            <div className="learning-panels" style={{ paddingInline: (width - step) / 2 }}>
              {panels.map((texts, index) => {
                const isLast = index === panels.length - 1
                return (
                  <div key={texts.title}>
                    <LayoutScreen
                      layout="learningPanel"
                      texts={texts}
                      pictures={{ img_learning: numbered('img_learning', index) }}
                      shown={{ forward: !isLast, done: isLast }}
                      taps={{ forward: () => turnTo.current?.(index + 1), done: leave }}
                    />
                  </div>
                )
              })}
            </div>
          </PagedStrip>
        ),
      }}
    />
  )
}
