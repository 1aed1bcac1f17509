import type { SkillType } from '@/core/enumerations'

/** Counts the right and wrong answers for each skill, by the names that a settlement has for them. */
export class SkillCounts {
  readonly counts: Record<string, number> = {
    listeningRightCount: 0,
    listeningWrongCount: 0,
    speakingRightCount: 0,
    speakingWrongCount: 0,
    readingRightCount: 0,
    readingWrongCount: 0,
    writingRightCount: 0,
    writingWrongCount: 0,
  }

  /** Counts an answer for its skill. "Comprehensive", which shows several skills at once, counts for none. */
  countSkill(skill: SkillType, right: boolean): void {
    const name = `${skill.toLowerCase()}${right ? 'Right' : 'Wrong'}Count`
    const count = this.counts[name]
    if (count !== undefined) this.counts[name] = count + 1
  }
}
