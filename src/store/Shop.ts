import { ScreenState } from '@/core/screens/ScreenState'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import type { ProductKind } from './gemStoreApi'
import { Shelf } from './Shelf'

/** A page of the gem store. It loads the child's gems again, which may have changed on another device. */
export abstract class Shop extends ScreenState {
  readonly shelf: Shelf

  constructor(kind: ProductKind) {
    super()
    this.shelf = new Shelf(this, kind)
  }

  override async load(): Promise<void> {
    await Promise.all([this.shelf.load(), refreshStoreSettings()])
  }
}
