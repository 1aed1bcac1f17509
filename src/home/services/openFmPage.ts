import { pushRouteByName } from '@/core/routes/mainRouter'

/** Books to read, or songs to hear. */
export const openFmPage = (category: 'library' | 'music'): Promise<unknown> => pushRouteByName('/mine_page', category)
