import { pushRouteByName } from '@/core/routes/mainRouter'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'

export const openStudyNotes = (): void => runIfPhoneBound(() => pushRouteByName('/studyNotes'))
