import { ScreenState } from '@/core/screens/ScreenState'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import type { ProductKind } from './gemStoreApi'
import { Shelf } from './Shelf'

/** One of the gem store's pages. The child's gems may have grown, or been spent on another device. */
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
