import { popCurrentPage } from '@/core/routes/mainRouter'
import type { PageArguments } from '@/core/routes/mainRoutes'
import type { ScreenProps } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { ScrollList } from '@/ui/scroll/ScrollList'

/** Shows what went wrong in a lesson or a unit, before it is asked again. Closes with true where the child wants to go on. */
export default function WeakPointsPage({ args }: ScreenProps<PageArguments['/learn_review']>) {
  const { weakVocabularies: words, weakSentences: sentences } = args
  return (
    <LayoutScreen
      layout="commonReview"
      fit="fitHeight"
      texts={{ title: args.reviewType === 1 ? '本课薄弱知识点' : '单元薄弱知识点' }}
      nodes={{
        comp_content: () => (
          <ScrollList>
            <LayoutScreen
              layout="commonReview_inner"
              fit="none"
              texts={{ word: words.join(',   '), sentence: sentences.join('\n') }}
              shown={{
                words: words.length > 0,
                line: words.length > 0 && sentences.length > 0,
                sentences: sentences.length > 0,
              }}
            />
          </ScrollList>
        ),
      }}
      taps={{ frame_11712787100: () => popCurrentPage(true), btn_back: () => popCurrentPage() }}
    />
  )
}
