import { api } from '@/core/net/api'
import { textIn } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'

const faces = listOf(textIn('headImgUri', 'uri'))

/** Fetches the faces to choose from; `sex` is "boy" or "girl". */
export const fetchHeadImages = (sex: string) => api.get('/v1/sysHeadImage/list', { sex }, { result: faces })
