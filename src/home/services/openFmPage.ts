import { pushRouteByName } from '@/core/routes/mainRouter'

/** Opens the page with the books, or with the songs. */
export const openFmPage = (category: 'library' | 'music'): Promise<unknown> => pushRouteByName('/mine_page', category)
