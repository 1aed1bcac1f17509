/*
 * Loads the ranking of the child's class and draws it as a list, with the child's own row once
 * more by itself. The reply also goes to classMembership, from which ClassTitle takes its text.
 * Renaming leads to another page and then loads everything again.
 */
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'
import { medalName } from '@/ui/results/medals'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { placed } from '../ranking/rankRows'
import { ClassTitle } from './ClassTitle'
import { type ClassRankEntry, loadClassRank } from './classApi'
import { classMembership } from './classMembership'
import { offerToLeave } from './offerToLeave'
import { returnToUnitPage } from './returnToUnitPage'

interface PlacedClassmate extends ClassRankEntry {
  rank: number
}

/** The page with the ranking of the child's class. */
class ClassRank extends ScreenState {
  rows: PlacedClassmate[] = []

  override async load(): Promise<void> {
    const record = await this.need(loadClassRank())
    classMembership.take(record)
    // Ranks follow the order of the reply, from 1 for the first entry; two children with equal
    // points still get different ranks.
    this.rows = record.stuPage.content.map((entry, index) => ({ ...entry, rank: index + 1 }))
  }

  override back(): boolean {
    returnToUnitPage()
    return true
  }

  /**
   * Undefined before the first load, and when the child isn't among the loaded rows; its own row
   * is hidden then.
   */
  get mine(): PlacedClassmate | undefined {
    return this.rows.find(({ isSelf }) => isSelf)
  }

  async rename(): Promise<void> {
    await this.own(pushRouteByName('/fix_name'))
    debugLog('ClassRank didPop')
    // Has to come after the awaited route, so that a name changed there shows up in the rows and
    // the title.
    await this.ask(this.load())
  }

  leave(): Promise<void> {
    return offerToLeave(this)
  }
}

export default screen(ClassRank, ({ state }) => {
  const { rows, mine, rename, leave } = state
  return (
    <LayoutScreen
      layout="classRanks"
      fit="fitHeight"
      shown={{ own: mine !== undefined }}
      nodes={{
        title: () => <ClassTitle />,
        comp_info: () => <DrawnList part="ComponentRank" items={rows} row={classmateRow} />,
        comp_user: () => mine && classmateRow(mine),
      }}
      taps={{ btn_back: returnToUnitPage, 修改名字: rename, leave }}
    />
  )
})

function classmateRow({ rank, nickname, realName, headImg, isSelf, ...entry }: PlacedClassmate) {
  // These texts are spread first below, so the row's own entries win over any with the same key;
  // the nickname field, for one, shows the real name.
  const { texts, pictures, shown } = placed({ rank, name: nickname, face: headImg, isOwn: isSelf })
  return (
    <LayoutScreen
      layout="ComponentRank"
      texts={{
        ...texts,
        nickname: realName,
        exp: entry.expValue,
        day: `${entry.keepDays}天`,
        score: entry.maxPoint,
      }}
      pictures={{ ...pictures, img_class_medal: medalName(entry.levelName) }}
      shown={shown}
    />
  )
}
