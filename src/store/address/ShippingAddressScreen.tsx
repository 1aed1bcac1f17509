/*
 * Draws the address form, upright or lying, and the sheet with the region wheels above it while
 * isPicking is true. The values live in ShippingAddressForm: fields and wheels report changes to
 * it and are drawn from it again. The page is left through the back button or after a successful
 * save.
 */
import './address.css'
import { observer } from 'mobx-react-lite'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { TextArea } from '@/ui/fields/TextArea'
import { TextField } from '@/ui/fields/TextField'
import { useIsLandscape } from '@/ui/upright/holdUpright'
import { UprightPage } from '@/ui/upright/UprightPage'
import { Wheel } from '@/ui/wheels/Wheel'
import { choicesAt } from './regions'
import { ShippingAddressForm } from './ShippingAddressForm'

const longestStreet = 200

export default screen(ShippingAddressForm, ({ state }) => {
  const leave = useWayBack()
  const isLandscape = useIsLandscape()
  const { address, isComplete } = state
  const save = async () => {
    // After a failed save the page stays open with what the parent has typed. There may be no way
    // back, hence the optional call.
    if (await state.save()) leave?.()
  }
  // Serves the receiver and the phone. The part is both the key of the value and the name compared
  // with state.writing, so the state can move the focus from one field to the other.
  const field = (part: 'receiver' | 'phone', label: string, more: { maxLength?: number; inputMode?: 'tel' }) => (
    <TextField
      {...more}
      label={label}
      placeholder={label}
      value={address[part]}
      onChange={text => state.write(part, text)}
      focused={state.writing === part}
      onFocused={focused => state.focus(part, focused)}
      onEnter={() => {
        // Enter in the receiver's field leads on to the phone; in the phone's field it does
        // nothing.
        if (part === 'receiver') state.focus('phone', true)
      }}
    />
  )
  // The save button has two looks, and both call save. With a part still empty, state.save() sends
  // nothing and shows which part is missing.
  return (
    <UprightPage place="meadow">
      <div className="rest scrolls">
        <div style={{ height: isLandscape ? 1040 : 1500 }}>
          <LayoutScreen
            layout={isLandscape ? 'addressFormLying' : 'addressForm'}
            texts={{ region_text: address.region }}
            shown={{ no_region: !address.region }}
            nodes={{
              receiver: () => field('receiver', '收货人姓名', { maxLength: 30 }),
              phone: () => field('phone', '收货人手机号', { inputMode: 'tel' }),
              street: () => (
                <TextArea
                  label="详细地址"
                  placeholder="如街道、门牌号、小区单元等"
                  maxLength={longestStreet}
                  value={address.street}
                  onChange={text => state.write('street', text)}
                />
              ),
            }}
            taps={{ comp_btn_back: leave, region: state.pickRegion }}
          />
        </div>
      </div>
      <div style={{ height: 190 }}>
        <LayoutScreen
          layout="addressSave"
          shown={{ save: isComplete, incomplete: !isComplete }}
          taps={{ save, incomplete: save }}
        />
      </div>
      {state.isPicking && <RegionPicker state={state} />}
    </UprightPage>
  )
})

/**
 * The labels of the wheels, in the same order as the lists from choicesAt() and the levels of a
 * place: 0, 1, 2.
 */
const levels = ['省', '市', '区']

/**
 * Reads place in an observer of its own, so a turned wheel doesn't need the whole form to be drawn
 * again.
 */
const RegionPicker = observer(({ state }: { state: ShippingAddressForm }) => {
  const { place } = state
  return (
    <div className="over-the-page region-picker" role="dialog" aria-modal>
      <LayoutScreen
        layout="regionSheet"
        nodes={{
          // An index from a wheel counts within the list that choicesAt() gives for the present
          // place, and turn() looks it up in that same list. The first wheel has no level above
          // it, so its key stays the same and it never begins again. A province without cities
          // leaves the two lower wheels empty.
          wheels: () => (
            <div className="date-wheel region-wheels">
              {choicesAt(place).map((regions, level) => (
                <Wheel
                  // With another province or city, the wheels below it have other values and begin again.
                  key={`${levels[level]} ${place[level - 1]?.code}`}
                  label={levels[level] ?? ''}
                  values={regions.map(({ name }) => name)}
                  chosen={regions.findIndex(({ code }) => code === place[level]?.code)}
                  onChosen={index => state.turn(level, index)}
                />
              ))}
            </div>
          ),
        }}
        taps={{ cancel: () => void state.back(), confirm: state.confirmRegion }}
      />
    </div>
  )
})
