import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { TextArea } from '@/ui/fields/TextArea'
import { TextField } from '@/ui/fields/TextField'
import { Feedback, kinds, modules } from './Feedback'

export default screen(Feedback, ({ state }) => (
  <LayoutScreen
    layout="feedback"
    fit="fitHeight"
    shown={{
      ...byName(kinds, kind => [`${kind}_chosen`, state.kind === kind]),
      ...byName(modules, module => [`${module}_chosen`, state.module === module]),
    }}
    nodes={{
      story: () => (
        <TextArea
          label="发生了什么"
          placeholder="写一写，越具体越好"
          maxLength={1000}
          value={state.story}
          onChange={state.tell}
        />
      ),
      contact: () => (
        <TextField
          label="怎么联系你"
          placeholder="手机号或微信号"
          maxLength={60}
          value={state.contact}
          onChange={state.writeContact}
          focused={state.writingContact}
          onFocused={state.noteWriting}
          onEnter={state.send}
        />
      ),
    }}
    taps={{
      send: state.send,
      ...byName(kinds, kind => [kind, () => state.chooseKind(kind)]),
      ...byName(modules, module => [module, () => state.chooseModule(module)]),
    }}
  />
))
