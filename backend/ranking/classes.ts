import { Refusal } from '../http/endpoint'
import type { Accounts } from '../model/Accounts'
import { type Account, type Clazz, isGuest } from '../model/account'
import { type Pupil, pupilOf } from './Pupil'
import { samplePupils } from './samplePupils'
import { schoolById } from './schools'

const grades = ['一年级', '二年级', '三年级', '四年级', '五年级', '六年级']
const largestNumber = 99
const longestName = 20

/** How many children a class needs for a ranking of its own. */
const completeAt = 5

/** How many sample children there are, by the class's number. A class with any other number begins with the child alone. */
const samplesIn: Record<number, number> = { 1: 29, 2: 3 }

const classIdOf = ({ school, grade, number }: Clazz): number => school * 1000 + grade * 100 + number

export function classRecord(clazz: Clazz) {
  const { schoolName } = schoolById(clazz.school)!
  return {
    clazzId: classIdOf(clazz),
    schoolName,
    grade: grades[clazz.grade - 1],
    numStr: `${clazz.number}班`,
  }
}

export function joinClass(child: Account, { school, grade, number, realName }: Omit<Clazz, 'knowsRanking'>): void {
  if (isGuest(child)) throw new Refusal('请先绑定手机号码', 'COMM_ERR')
  if (!schoolById(school)) throw new Refusal('没有这所学校', 'COMM_ERR')
  if (!grades[grade - 1]) throw new Refusal('请选择年级', 'COMM_ERR')
  if (number < 1 || number > largestNumber) throw new Refusal(`班级请填1到${largestNumber}的数字`, 'COMM_ERR')
  child.clazz = { school, grade, number, realName: nameIn(realName), knowsRanking: false }
}

export function nameIn(written: string): string {
  const name = written.trim()
  if ([...name].length > longestName) throw new Refusal(`名字最多${longestName}个字`, 'COMM_ERR')
  return name
}

/** The child itself first, then its real classmates, then the sample ones. */
export function classmates(child: Account, accounts: Accounts): Pupil[] {
  const { clazz } = child
  if (!clazz) return []
  const id = classIdOf(clazz)
  const others = accounts.filter(
    other => other.id !== child.id && other.clazz !== undefined && classIdOf(other.clazz) === id,
  )
  const first = (id * 7) % samplePupils.length
  const samples = [...samplePupils.slice(first), ...samplePupils.slice(0, first)].slice(0, samplesIn[clazz.number] ?? 0)
  return [pupilOf(child), ...others.map(pupilOf), ...samples]
}

/** The page that the class card opens. The one that says that the class is complete comes once. */
export function classStatus(child: Account, accounts: Accounts) {
  if (!child.clazz) return 'JOIN_CLASS'
  if (classmates(child, accounts).length < completeAt) return 'INVITE_CLASSMATE'
  if (child.clazz.knowsRanking) return 'CLASS_LIST'
  child.clazz.knowsRanking = true
  return 'CLASS_RIGHT_UNLOCK'
}

/** A real name as the class list shows it: friends know who "李*雨" is. Nobody else does, since anybody can join a class. */
export function halfHidden(realName: string): string {
  const letters = [...realName]
  if (letters.length < 2) return letters.length ? '*' : ''
  return letters.length === 2 ? `${letters[0]}*` : `${letters[0]}*${letters.at(-1)}`
}
