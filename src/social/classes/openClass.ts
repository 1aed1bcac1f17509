import { pushRouteByName } from '@/core/routes/mainRouter'
import { print } from '@/platform/log'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { loadClassStatus } from './classApi'

/** The class card: into a class, to the one that still gathers classmates, or to its ranking. */
export function openClass(): void {
  runIfPhoneBound(async () => {
    print('getBookStuInfo')
    const status = (await loadClassStatus())?.result?.classStatus
    if (status === 'JOIN_CLASS') await pushRouteByName('/school_name')
    if (status === 'INVITE_CLASSMATE') await pushRouteByName('/join_classes', 'wait')
    if (status === 'CLASS_RIGHT_UNLOCK' || status === 'CLASS_LIST') await pushRouteByName('/class_rank')
  })
}
