import '@/ui/gallery/gallery.css'
import { useState } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { TapScaleButton, textStyleForToken } from '@/layout'
import { DesignCanvas } from '@/ui/DesignCanvas'
import { TextField } from '@/ui/fields/TextField'
import { Act, Sample } from '@/ui/gallery/Sample'
import { bands, DebugStartPage, scriptTypes } from './DebugStartPage'

/** For developers: starts any lesson by the name of its script. */
const DebugStartScreen = ({ state }: { state: DebugStartPage }) => {
  const [focusedLabel, setFocusedLabel] = useState('')
  const field = (label: string, value: string, onChange: (text: string) => void) => (
    <div className="place field-place">
      <TextField
        label={label}
        value={value}
        onChange={onChange}
        placeholder={label}
        inputMode="decimal"
        focused={focusedLabel === label}
        onFocused={focused => setFocusedLabel(focused ? label : '')}
      />
    </div>
  )
  return (
    <DesignCanvas className="elements">
      <header>
        <TapScaleButton label="返回" onTap={() => popCurrentPage()}>
          <img src="/assets/x/images/figmas/btn_back.png" alt="" width={120} />
        </TapScaleButton>
        <h1 style={textStyleForToken('大标题_粗', 'qswz&qipao')}>剧本</h1>
      </header>
      <div className="shelf">
        <Sample title={`类型: ${state.type}`} wide>
          {scriptTypes.map(type => (
            <Act key={type} label={type} onTap={() => state.chooseType(type)} />
          ))}
        </Sample>
        {state.isOfTextbook ? (
          <>
            <Sample title={`教材: ${state.book}`} wide>
              {state.books.map(book => (
                <Act key={book} label={book} onTap={() => state.chooseBook(book)} />
              ))}
            </Sample>
            <Sample title={`单元: ${state.unit?.unit ?? ''}`} wide>
              {state.units.map(unit => (
                <Act key={unit.unit} label={unit.unit} onTap={() => state.chooseUnit(unit)} />
              ))}
            </Sample>
          </>
        ) : (
          <Sample title={`课程难度: ${state.band}`} wide>
            {bands.map(band => (
              <Act key={band} label={band} onTap={() => state.choose(band)} />
            ))}
          </Sample>
        )}
        <Sample title="剧本" wide>
          {!state.isOfTextbook && field('ID(必填)', state.id, state.writeId)}
          {field('开始场景(选填)', state.scene, state.writeScene)}
          <Act label={`加载(${state.progress})`} onTap={state.loadScript} />
          <Act label="进入" onTap={state.enterLesson} />
          {state.type === '课程' && <Act label="听写" onTap={state.dictate} />}
          {[...state.errors].map(error => (
            <p key={error}>{error}</p>
          ))}
        </Sample>
      </div>
    </DesignCanvas>
  )
}

export default screen(DebugStartPage, DebugStartScreen)
