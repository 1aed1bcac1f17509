export { gemCount } from './inUse'
export { ProductList, TrackList } from './lists'
export { MusicShelf } from './MusicShelf'
export { Shelf } from './Shelf'
