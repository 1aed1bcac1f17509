import { observer } from 'mobx-react-lite'
import { usePartSize } from '@/layout'
import { columnsIn } from './columnsIn'
import { DrawnList, type DrawnListProps } from './DrawnList'

type ShelfListProps<Item> = Omit<DrawnListProps<Item>, 'columns' | 'gap' | 'onShelves'> & { width: number }

/** Cards on boards from wall to wall, as many on each as fit in `width`. */
export const ShelfList = observer(function ShelfList<Item>({ width, ...list }: ShelfListProps<Item>) {
  const columns = columnsIn(width, usePartSize(list.part), 0)
  return <DrawnList {...list} columns={Math.min(list.items.length + 1, columns)} gap={0} onShelves />
})
