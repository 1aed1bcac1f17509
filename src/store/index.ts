export { fetchProducts, type Product, saveMusic, saveRhythmPartner } from './gemStoreApi'
export { MusicPreview } from './MusicPreview'
