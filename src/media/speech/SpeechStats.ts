import type { EngineScore } from './engineAnswers'

const passMark = 60

/**
 * Counts the readings of a lesson as the engine judged them, whatever score the child sees. A lesson resets the counts
 * when it starts, and sends `report` when it ends.
 */
class SpeechStats {
  /** The names are the server's. */
  report = {
    asrCount: 0,
    errorCount: 0,
    correctCount: 0,
    averageScore: 0,
    averageCorrectScore: 0,
    argPronunciation: 0,
    argFluency: 0,
    argIntegrity: 0,
    argSenseOfRhythm: 0,
    argWordScore: 0,
  }
  private sums = { all: 0, passed: 0, pronunciation: 0, fluency: 0, integrity: 0, rhythm: 0, words: 0, wordScores: 0 }

  reset(): void {
    Object.assign(this, new SpeechStats())
  }

  /** The counts up to now, which a save point holds, so that a lesson that was left goes on with them. */
  get soFar(): Record<string, number> {
    return { ...this.report, ...this.sums }
  }

  goOnFrom(before: Record<string, number>): void {
    const parts: Record<string, number>[] = [this.report, this.sums]
    for (const part of parts) {
      for (const name of Object.keys(part)) part[name] = before[name] ?? 0
    }
  }

  add({ overall, pronunciation, fluency, integrity, rhythm, words }: EngineScore): void {
    const { report, sums } = this
    report.asrCount++
    sums.all += overall
    report.averageScore = sums.all / report.asrCount
    if (overall < passMark) {
      report.errorCount++
      return
    }
    report.correctCount++
    sums.passed += overall
    sums.pronunciation += pronunciation
    sums.fluency += fluency
    sums.integrity += integrity
    sums.rhythm += rhythm
    sums.words += words.length
    for (const { scores } of words) sums.wordScores += scores.overall
    report.averageCorrectScore = sums.passed / report.correctCount
    report.argPronunciation = sums.pronunciation / report.asrCount
    report.argFluency = sums.fluency / report.asrCount
    report.argIntegrity = sums.integrity / report.asrCount
    report.argSenseOfRhythm = sums.rhythm / report.asrCount
    report.argWordScore = sums.words ? sums.wordScores / sums.words : 0
  }
}

export const speechStats = new SpeechStats()
