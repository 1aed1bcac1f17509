import type { SkillType } from '@/core/enumerations'

const skills = ['listening', 'speaking', 'reading', 'writing']

/** Counts the right and wrong answers for each skill, by the names that a settlement has for them. */
export class SkillCounts {
  readonly counts: Record<string, number> = Object.fromEntries(
    skills.flatMap(name => [
      [`${name}RightCount`, 0],
      [`${name}WrongCount`, 0],
    ]),
  )

  /** Counts an answer for its skill. "Comprehensive", which shows several skills at once, counts for none. */
  countSkill(skill: SkillType, right: boolean): void {
    const name = `${skill.toLowerCase()}${right ? 'Right' : 'Wrong'}Count`
    const count = this.counts[name]
    if (count !== undefined) this.counts[name] = count + 1
  }
}
