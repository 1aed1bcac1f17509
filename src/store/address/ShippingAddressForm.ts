/*
 * Holds the state of the address form, from the stored address to the saved one. write() changes
 * the parts, while the region is first turned in place and reaches the address through
 * confirmRegion(). save() checks the parts before it sends them, and tells the caller whether the
 * page may be left.
 */
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { refreshUserInfo } from '@/core/user/refreshUserInfo'
import { UserAccount } from '@/core/user/UserAccount'
import { phoneIn } from '@/ui/fields/phoneRules'
import { holdUpright } from '@/ui/upright/holdUpright'
import { firstPlace, nameOf, placeOf, type RegionPickResult, turnedTo } from './regions'
import { isComplete, type ShippingAddress, saveReceiverAddress, shippingAddressOf } from './shippingAddress'

const missing: Record<keyof ShippingAddress, string> = {
  receiver: '收货人不能为空',
  phone: '手机号码不能为空',
  region: '所在地区不能为空',
  street: '详细地址不能为空',
}
/**
 * The order in which save() looks for an empty part: if phone and street are both empty, the toast
 * names the phone.
 */
const parts = ['receiver', 'phone', 'region', 'street'] as const

/** The form for the address to which prizes are sent. */
export class ShippingAddressForm extends ScreenState {
  address: ShippingAddress = { receiver: '', phone: '', region: '', street: '' }
  writing?: keyof ShippingAddress
  /** The region that the wheels show while the parent chooses one. */
  place: RegionPickResult = firstPlace
  isPicking = false

  override async load(): Promise<void> {
    await refreshUserInfo({ offline: 'giveUp' })
    this.address = shippingAddressOf(UserAccount.instance.extra)
  }

  override start(): void {
    holdUpright(this)
  }

  get isComplete(): boolean {
    return isComplete(this.address)
  }

  write(part: keyof ShippingAddress, text: string): void {
    this.address = { ...this.address, [part]: part === 'phone' ? phoneIn(text) : text }
  }

  focus(part: keyof ShippingAddress, focused: boolean): void {
    // A field that loses the focus clears writing only if it is still the current one. If the
    // phone is focused before the receiver reports its loss, writing stays 'phone'.
    if (focused) this.writing = part
    else if (this.writing === part) this.writing = undefined
  }

  pickRegion(): void {
    this.writing = undefined
    // The wheels begin at the region already in the address. Until it is confirmed, turning them
    // changes place alone, so cancelling keeps the old region.
    this.place = placeOf(this.address.region)
    this.isPicking = true
  }

  turn(level: number, index: number): void {
    this.place = turnedTo(this.place, level, index)
  }

  confirmRegion(): void {
    this.write('region', nameOf(this.place))
    this.isPicking = false
  }

  override back(): boolean {
    // True if the wheels were open and this call closed them, false if there was nothing to close.
    const { isPicking } = this
    this.isPicking = false
    return isPicking
  }

  /** Saves the address. True once the server has it. */
  async save(): Promise<boolean> {
    this.writing = undefined
    const empty = parts.find(part => !this.address[part].trim())
    if (empty) {
      notices.toast(missing[empty])
      return false
    }
    // No answer from ask() counts as not saved.
    const isSaved = (await this.ask(saveReceiverAddress(this.address))) ?? false
    if (isSaved) notices.toast('收货地址设置成功')
    return isSaved
  }
}
