import type { SkillType } from '@/core/enumerations'

/** How a word or sentence that was asked went. The names are the server's. */
interface TestPointRecord {
  testPoint: string
  skillType: SkillType
  courseId: number
  correct: number
  wrong: number
}

const counterNames: Record<SkillType, string> = {
  Listening: 'listening',
  Speaking: 'speaking',
  Reading: 'reading',
  Writing: 'writing',
  Comprehensive: 'compr',
}

const noAnswers = {
  listeningRightCount: 0,
  listeningWrongCount: 0,
  speakingRightCount: 0,
  speakingWrongCount: 0,
  readingRightCount: 0,
  readingWrongCount: 0,
  writingRightCount: 0,
  writingWrongCount: 0,
  comprRightCount: 0,
  comprWrongCount: 0,
}

/** What one lesson counts of the child's answers. */
export class LessonCounters {
  /** A long review is asked in rounds, from 1. */
  roundIndex = 1
  totalQuestion = 0
  correctQuestion = 0
  validWords = 0
  answers: TestPointRecord[] = []
  skillCounters: Record<string, number> = { ...noAnswers }

  constructor(public courseId: number) {}

  /** Counts anew, for a lesson that begins anew. */
  reset(): void {
    Object.assign(this, new LessonCounters(this.courseId))
  }

  /** All that went wrong, if only once; undefined where nothing has been asked. */
  get weakPoints(): string[] | undefined {
    if (!this.totalQuestion) return undefined
    const wrongAnswers = this.answers.filter(({ wrong }) => wrong > 0)
    return [...new Set(wrongAnswers.map(({ testPoint }) => testPoint))]
  }

  /** Counts one answer for each of the skills that it shows. */
  recordSkillAnswers(skills: readonly SkillType[], right: boolean, testPoint?: string): void {
    this.totalQuestion += skills.length
    if (right) this.correctQuestion += skills.length
    for (const skillType of skills) {
      const counter = `${counterNames[skillType]}${right ? 'Right' : 'Wrong'}Count`
      this.skillCounters[counter] = (this.skillCounters[counter] ?? 0) + 1
      if (testPoint) this.note(skillType, testPoint, right)
    }
  }

  addWordCount(text: string): void {
    this.validWords += text.split(' ').length
  }

  private note(skillType: SkillType, testPoint: string, right: boolean): void {
    let record = this.answers.find(known => known.skillType === skillType && known.testPoint === testPoint)
    if (!record) {
      record = { testPoint, skillType, courseId: this.courseId, correct: 0, wrong: 0 }
      this.answers.push(record)
    }
    if (right) record.correct++
    else record.wrong++
  }
}
