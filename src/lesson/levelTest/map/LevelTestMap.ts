import { mainRouter, pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { type CurriculumLevel, levelCount, loadCurriculumLevels, serverLevel } from '@/core/study/levels'
import { UserAccount } from '@/core/user/UserAccount'
import { findNodeByName, layoutPath, loadLayoutByName } from '@/layout'
import { SkeletonPlayer } from '@/media/animation'
import { debugLog } from '@/platform/log'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { showTeacherCode } from '@/ui/qr/showTeacherCode'
import type { StripMotion } from '@/ui/scroll/StripMotion'
import { type LevelTestResult, queryLevelTestResults, type TestedLevel } from '../levelTestApi'
import { passMark, placementForAgeAndAbility, rowOf } from '../levelTestRules'
import { boardFiguresOf, levelTestState } from '../levelTestState'
import { showLevelTestResult } from '../showLevelTestResult'
import { startLevelTest } from '../startLevelTest'
import { loadWeakSkillRecommendations } from '../weakSkillAdvice'
import { showSelfEvaluation } from './showSelfEvaluation'

const roomForBoard = 900

const basic = [1, 2, 3, 4, 5] as const
const advanced = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17] as const
/** The names of the stones in the layout, behind "point" and "star_box", in the order of the way. */
const stoneNames = [...basic.map(level => `${level}_qm` as const), ...advanced.map(level => `${level}` as const)]

interface Stone extends TestedLevel {
  name: (typeof stoneNames)[number]
  /** The stone's place among all stones, from 1; the same as its level's row. */
  row: number
  /** The middle of the stone, in the layout's pixels. */
  x: number
  y: number
}

/** The map of the level tests: all levels as stones along one way, with the child's stars on each. */
export class LevelTestMap extends ScreenState {
  stones: readonly Stone[] = []
  /** The last test of each level, by the level's row. */
  results = new Map<number, LevelTestResult>()
  /** The row of the stone where Moq stands. */
  here = 1
  /** The board about a level: its stone, where that is on the screen, and how wide the view is. */
  board?: { stone: Stone; x: number; view: number }
  curriculum: CurriculumLevel[] = []
  readonly moq = this.holding(
    new SkeletonPlayer('assets/x/spine/moq_2/moq_2', { skin: 'moq', animation: 'normal/stand' }),
  )
  private strip?: StripMotion
  /** True where the child has no level yet: then it is asked to judge itself first. */
  private isStranger = false

  override async load(): Promise<void> {
    void loadWeakSkillRecommendations()
    const [way, curriculum] = await Promise.all([
      this.own(loadLayoutByName(layoutPath('levelTestPoint'))),
      this.own(loadCurriculumLevels()),
      this.loadResults(),
    ])
    this.curriculum = curriculum
    this.stones = stoneNames.map((name, index) => {
      const { levelId: quizLevel, isAdvanced } = serverLevel(index + 1)
      const { x = 0, y = 0, width = 0 } = findNodeByName(way, `point${name}`) ?? {}
      const quizLevelType = isAdvanced ? 'advanced' : 'enlighten'
      return { name, row: index + 1, quizLevel, quizLevelType, x: x + width / 2, y: y + 60 }
    })
  }

  override start(): void {
    // The child first sees where it stands on the map.
    if (this.isStranger) this.after(600, this.evaluate)
  }

  /** Loads the last test of each level. Without an answer, the way is shown without its stars. */
  private async loadResults(): Promise<void> {
    const { here } = this
    const found = (await this.ask(queryLevelTestResults()))?.result
    if (!found) return
    const { latestQuizLevel: quizLevel, latestQuizLevelType: quizLevelType, quizList } = found
    this.results = new Map(quizList.map(result => [rowOf(result), result]))
    // Meanwhile the child may have sent Moq to another stone.
    if (this.here !== here) return
    const { ageRange, engLevel } = UserAccount.instance.student
    if (quizLevel) this.standAt({ quizLevel, quizLevelType })
    else if (ageRange && engLevel) this.standAt(placementForAgeAndAbility(engLevel, ageRange))
    else this.isStranger = true
  }

  private standAt(level: TestedLevel): void {
    const row = rowOf(level)
    this.here = row >= 1 && row <= levelCount ? row : 1
  }

  private async evaluate(): Promise<void> {
    // A child that has gone on to another page is asked the next time.
    if (mainRouter().stack.top?.content.name !== '/level_test_page') return
    const level = await this.own(showSelfEvaluation())
    if (!level) return
    this.standAt(level)
    await this.scrollToPoint()
  }

  holdStrip(strip: StripMotion): void {
    this.strip = strip
    strip.jumpTo(this.middleOf(strip))
  }

  private async scrollToPoint(): Promise<void> {
    const { strip } = this
    if (!strip) return
    const to = this.middleOf(strip)
    debugLog(`LevelTest 滚动到 ${to}`)
    await strip.glideTo(to)
  }

  /**
   * Where the strip stands so that Moq is in the middle, or so far left of it that the board about the stone has room
   * beside him.
   */
  private middleOf({ view }: StripMotion): number {
    return (this.stones[this.here - 1]?.x ?? 0) - Math.min(view / 2, view - roomForBoard)
  }

  /** Moq goes to the stone and tells what its level stands for. */
  async onPointTap(stone: Stone): Promise<void> {
    this.hideBoard()
    this.here = stone.row
    await this.own(this.scrollToPoint())
    const { strip } = this
    if (!strip || this.here !== stone.row) return
    this.board = { stone, x: stone.x - strip.position, view: strip.view }
    void this.moq.playInTurn('normal/nod', 'normal/stand')
  }

  hideBoard(): void {
    this.board = undefined
  }

  resultOf({ row }: Stone): LevelTestResult | undefined {
    return this.results.get(row)
  }

  viewResultOrStart(stone: Stone): Promise<void> {
    debugLog(`信息板按钮 右 ::: ${stone.quizLevel}`)
    const result = this.resultOf(stone)
    return result ? showLevelTestResult(result) : this.startLevelTestAtLevel(stone)
  }

  async startLevelTestAtLevel({ quizLevel, quizLevelType }: Stone): Promise<void> {
    debugLog(`信息板按钮 左 ::: ${quizLevel}`)
    this.hideBoard()
    const share = await this.own(startLevelTest({ quizLevel, quizLevelType }, { told: boardFiguresOf }))
    if (typeof share !== 'number') return
    this.noteLastResult()
    void this.moq.playInTurn(share >= passMark ? 'normal/jump' : 'normal/think', 'normal/stand')
    await this.loadResults()
    // The server may not have heard of this test yet.
    this.noteLastResult()
  }

  private noteLastResult(): void {
    const { lastResultMap: found } = levelTestState
    if (found) this.results.set(rowOf(found), found)
  }

  /** A teacher explains to parents how to go on from here. */
  askTeacher(): void {
    runIfPhoneBound(() => this.ask(showTeacherCode('扫码添加老师', '1V1解读学习线路')))
  }

  openPlan(): Promise<unknown> {
    return pushRouteByName('/StudyPlanFirst_stage', true)
  }
}
