import { buildSettings } from '@/core/buildSettings'
import { api } from '@/core/net/api'
import { environment } from '@/core/startup/environment'

/** Reports that somebody looks at a lesson, signed in or not. */
export const reportBeforeLesson = () =>
  api.postQuiet('/v1/lesson/beforeLesson', {
    appType: '1',
    deviceId: environment.oaid,
    token: buildSettings.beforeLessonToken,
  })
