import type { UnitLesson } from '../study/unitLessons'
import type { LegacyLocation } from './legacyRoutes'
import { pushRouteByName } from './mainRouter'

/** Opens one of the older screens. */
export const openClassicScreens = (initRoute: LegacyLocation, params: Record<string, string | number> = {}) =>
  pushRouteByName('/kiv', { initRoute, params })

/** Opens a lesson of the island. Resolves when the child has left it. */
export const playLesson = (lesson: UnitLesson) =>
  openClassicScreens('/LessonContentPage', { lesson: JSON.stringify(lesson) })
