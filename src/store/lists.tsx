/*
 * Draws the products or the music tracks of a shelf as a grid of cards. Each list takes its items
 * and its marks from the shelf it is given, and hands taps back to that shelf, so nothing is
 * stored here. The width of the place decides how many cards stand side by side.
 */
import { observer } from 'mobx-react-lite'
import { usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { ProductCard, TrackCard } from './cards'
import type { MusicShelf } from './MusicShelf'
import type { Shelf } from './Shelf'

const gap = 38
/**
 * An upper limit: a place with room for five cards still gets three columns, and one with room for
 * two gets two.
 */
const mostColumns = 3

/** The list of products, with the one in use marked; `width` is the width of its place. */
export const ProductList = observer(({ shelf, width }: { shelf: Shelf; width: number }) => (
  <DrawnList
    part="ComponentBgItem"
    items={shelf.products}
    row={product => (
      <ProductCard
        product={product}
        chosen={product.productId === shelf.chosen}
        onTap={() => void shelf.choose(product)}
      />
    )}
    columns={Math.min(mostColumns, columnsIn(width, usePartSize('ComponentBgItem'), gap))}
    gap={gap}
  />
))

/**
 * Several tracks can be marked at once, since the shelf holds a list of chosen ids; the one being
 * previewed is marked separately.
 */
export const TrackList = observer(({ shelf, width }: { shelf: MusicShelf; width: number }) => (
  <DrawnList
    part="musicStoreItem"
    items={shelf.tracks}
    row={track => (
      <TrackCard
        track={track}
        chosen={shelf.selectedMusicIds.includes(track.productId)}
        plays={shelf.preview.playing === track.productId}
        onTap={() => void shelf.choose(track)}
        onPreview={() => void shelf.preview.toggleMusicPreview(track)}
      />
    )}
    columns={Math.min(mostColumns, columnsIn(width, usePartSize('musicStoreItem'), gap))}
    gap={gap}
  />
))
