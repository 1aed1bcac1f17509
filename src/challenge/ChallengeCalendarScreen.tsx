import './challenge.css'
import { observer } from 'mobx-react-lite'
import { runGuardedTap } from '@/core/events/guardedTap'
import { api } from '@/core/net/api'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { LayoutScreen } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { rewardPuzzle } from '@/media/animation/figures'
import { showToast } from '@/ui/toasts/toasts'
import { type ChallengeMonth, fetchChallengeMonth } from './challengeApi'
import { calendarCells, monthIn, monthLabel, monthOfTime, monthText } from './months'

const shieldStore = '/lxhd_pack'

/** The page about the child's days in a row: a calendar, and the partner that they bring piece by piece. */
class ChallengeCalendar extends ScreenState {
  month = monthOfTime(api.serverTime)
  challenge?: ChallengeMonth
  puzzle?: ReturnType<typeof rewardPuzzle>
  /** The month to which the child has turned; the calendar shows it once its days are loaded. */
  private wantedMonth = this.month

  override async load(): Promise<void> {
    // A missed day may have cost a shield.
    const shieldsLeft = this.ask(refreshStoreSettings())
    this.challenge = await this.need(fetchChallengeMonth(monthText(this.month)))
    await shieldsLeft
    const { roleNameEn, rolePieceCount } = this.challenge
    this.puzzle = this.holding(rewardPuzzle(roleNameEn, rolePieceCount))
  }

  previous(): void {
    const first = monthIn(this.challenge?.firstChallengeDate)
    if (first === undefined || this.wantedMonth <= first) showToast('最后一页！')
    else void this.loadMonth(this.wantedMonth - 1)
  }

  next(): void {
    void this.loadMonth(this.wantedMonth + 1)
  }

  private async loadMonth(month: number): Promise<void> {
    this.wantedMonth = month
    const reply = await this.ask(fetchChallengeMonth(monthText(month), { offline: 'giveUp' }))
    if (this.wantedMonth !== month) return
    if (!reply?.result) {
      this.wantedMonth = this.month
      return
    }
    this.month = month
    this.challenge = reply.result
  }

  buyShields(): void {
    void runGuardedTap(() => pushRouteByName(shieldStore), shieldStore)
  }
}

export default screen(ChallengeCalendar, ({ state }) => {
  const { challenge, month } = state
  if (!challenge) return null
  const shields = AppState.instance.storeSettings?.restCardCount
  return (
    <LayoutScreen
      layout="continuousLearningDetails"
      fit="fitHeight"
      texts={{
        title: challenge.targetDays ? `${challenge.targetDays}天连学挑战` : '连学挑战',
        continueDays: challenge.continueDays ?? '-',
        targetDays: challenge.targetDays ?? '-',
        date: monthLabel(month),
        shields: `x${shields}`,
      }}
      // Some servers tell of nothing but the calendar.
      shown={{ comp_progress: challenge.targetDays != null, shield_count: shields != null }}
      nodes={{
        comp_card: () => state.puzzle && <SkeletonCharacterView player={state.puzzle} scale={0.9} />,
        comp_date: () => <Calendar state={state} />,
      }}
      taps={{
        btn_back: () => popCurrentPage(),
        previous: state.previous,
        next: state.next,
        comp_hd: state.buyShields,
      }}
    />
  )
})

const Calendar = observer(({ state: { month, challenge } }: { state: ChallengeCalendar }) => (
  <div className="challenge-month">
    {['一', '二', '三', '四', '五', '六', '日'].map(day => (
      <b key={day}>{day}</b>
    ))}
    {calendarCells(month, challenge?.gemAwards ?? [], challenge?.targetDayIndex, api.serverTime).map((cell, index) =>
      cell ? (
        <div key={cell.day} data-today={cell.isToday} data-won={cell.isInChallenge}>
          <Award award={cell.award} />
          <span>{cell.day}</span>
        </div>
      ) : (
        // biome-ignore lint/suspicious/noArrayIndexKey: a gap has nothing but its place
        <i key={`gap ${index}`} />
      ),
    )}
  </div>
))

const done = -1
const saved = -2

function Award({ award }: { award: number | undefined }) {
  if (award === undefined) return <p />
  if (award === done) return <p className="done" />
  if (award === saved) return <p className="saved" />
  return <p className="gems">+{award}</p>
}
