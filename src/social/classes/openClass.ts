import { pushRouteByName } from '@/core/routes/mainRouter'
import { childSettings } from '@/core/user/childSettings'
import { debugLog } from '@/platform/log'
import { runIfPhoneBound } from '@/ui/popups/bindPhone'
import { showQuestion } from '@/ui/popups/notice'
import { loadClassStatus } from './classApi'

/** Opens the page behind the class card: the choice of a class, the class that still needs children, or its ranking. */
export function openClass(): void {
  runIfPhoneBound(async () => {
    debugLog('getBookStuInfo')
    const status = (await loadClassStatus())?.result?.classStatus
    if (status === 'JOIN_CLASS') offerToJoin()
    if (status === 'INVITE_CLASSMATE') await gatherClassmates()
    if (status === 'CLASS_RIGHT_UNLOCK') celebrate()
    if (status === 'CLASS_LIST') await openRanking()
  })
}

const openRanking = () => pushRouteByName('/class_rank')

/** Asks for a parent first, since a small child doesn't know the name of its school. */
function offerToJoin(): void {
  showQuestion({
    title: '加入班级',
    message: '和同班同学一起学课本，看看谁学得最起劲！学校和班级，请爸爸妈妈来填。',
    cancelText: '以后再说',
    confirmText: '去加入',
    onConfirm: () => pushRouteByName('/school_name'),
  })
}

/** Opens the class that still needs children. The first time, the empty places are explained. */
async function gatherClassmates(): Promise<void> {
  const open = () => pushRouteByName('/join_classes', 'wait')
  if (childSettings.getFlag('class_activation')) {
    await open()
    return
  }
  childSettings.set('class_activation', true)
  showQuestion({
    title: '同学还没到齐',
    message: '五位同学都来了，就能看到班级排名啦。快邀请同学吧！',
    confirmText: '去邀请',
    onConfirm: open,
  })
}

/** Celebrates that the class is complete. The server tells that only once. */
function celebrate(): void {
  showQuestion({
    title: '同学到齐啦',
    message: '班级排名开启了，看看大家这周学得怎么样！',
    confirmText: '看排名',
    onConfirm: openRanking,
  })
}
