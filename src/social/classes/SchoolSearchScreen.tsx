/*
 * Draws the school search from what SchoolSearch holds. Typing goes into the state, which searches
 * after a pause; the hits come back as schools, and a tap on a row hands its hit to choose. These
 * methods use `this` but are passed on without their object, so they must stay bound to the state.
 */
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { TextField } from '@/ui/fields/TextField'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { openWeChatCustomerService } from '../sharing/shareToChat'
import { mostSchools, type SchoolSearchHit } from './classApi'
import { SchoolSearch } from './SchoolSearch'

const NameField = observer(({ state }: { state: SchoolSearch }) => (
  <TextField
    label="学校"
    placeholder="输入学校全称"
    autoComplete="off"
    enterKeyHint="done"
    maxLength={40}
    value={state.text}
    onChange={state.type}
    focused={state.writing}
    onFocused={state.write}
    onEnter={() => state.write(false)}
  />
))

export default screen(SchoolSearch, ({ state }) => {
  const { schools, isSlow, choose } = state
  const name = useMemo(() => () => <NameField state={state} />, [state])
  const row = (school: SchoolSearchHit) => (
    <LayoutScreen
      layout="schoolRow"
      texts={{ schoolName: school.schoolName }}
      taps={{ schoolRow: () => choose(school) }}
    />
  )
  // The four conditions exclude each other: undefined schools show the tips, an empty list shows
  // missing, and a slow search hides earlier hits although schools still holds them.
  return (
    <LayoutScreen
      layout="SchoolName"
      fit="fitHeight"
      shown={{
        searching: isSlow,
        tips: !isSlow && !schools,
        comp_content: !isSlow && Boolean(schools?.length),
        missing: !isSlow && schools?.length === 0,
      }}
      nodes={{
        name,
        // Exactly 20 hits may be a list that was cut short, so its end asks for a fuller name; 19
        // hits get no such line.
        comp_content: () =>
          Boolean(schools?.length) && (
            <DrawnList
              part="schoolRow"
              items={schools ?? []}
              row={row}
              shownFirst={0}
              end={schools?.length === mostSchools ? '没有你的学校？把名字写得再全一些' : undefined}
            />
          ),
      }}
      taps={{ btn_back: () => popCurrentPage(), service: () => openWeChatCustomerService() }}
    />
  )
})
