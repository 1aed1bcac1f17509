/*
 * Fills the report's layout with the course's words and sentences and with the judgement on the
 * child's speaking. What comes from `about` may be undefined, so each of its texts falls back to
 * an empty string or 0, while the report always holds numbers.
 */
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen, RadarChartView } from '@/layout'
import { AssessmentReportPage } from './AssessmentReportPage'
import { dimensionScores, evaluationOf, passRate, reportTitle } from './reportRules'

/**
 * The layout counts its slots from 1. An eighth sentence would have no slot and wouldn't be shown.
 */
const numbers = [1, 2, 3, 4, 5, 6, 7] as const
const dimensions = [1, 2, 3, 4, 5] as const
/**
 * Matched to the scores by position, so the order has to stay that of dimensionScores.
 */
const names = ['发音', '单词', '节奏', '完整', '流利']
const green = ['#a5cf4a99', '#74ad0999']

export default screen(AssessmentReportPage, ({ state }) => {
  const { item, about, report } = state
  const scores = dimensionScores(report)
  // Slot 1 reads index 0. An empty string also hides the slot's line: with three sentences, line4
  // to line7 disappear.
  const sentence = (number: number) => about?.sentence[number - 1] ?? ''
  return (
    <LayoutScreen
      layout="assessmentReport"
      fit="fitHeight"
      texts={{
        title_text: reportTitle(item),
        desc_text: `综合评价：${evaluationOf(report)}`,
        vocab1: about?.words.new_vocab.join('、') ?? '',
        vocab2: about?.words.review_vocab.join('、') ?? '',
        assess_count_text: report.asrCount,
        word_count: about?.total_words ?? 0,
        sentence_count: about?.total_sentences ?? 0,
        score_text: Math.round(report.averageCorrectScore),
        pass_rate_text: passRate(report),
        ...byName(numbers, number => [`sentence${number}`, sentence(number)]),
        ...byName(dimensions, number => [`wd_text_${number}`, (scores[number - 1] ?? 0).toFixed(1)]),
      }}
      shown={byName(numbers, number => [`line${number}`, sentence(number) !== ''])}
      nodes={{
        // The chart gets fractions of its full size, so a score of 80 becomes 0.8.
        comp_radar: () => (
          <RadarChartView
            size={520}
            axes={names}
            values={scores.map(score => score / 100)}
            areaColours={green}
            lineColour="#74ad09"
          />
        ),
      }}
      taps={{ btn_back: state.leave, 'Frame 2090052741': state.openPlan }}
    />
  )
})
