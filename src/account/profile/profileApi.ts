import { array, object, string } from 'valibot'
import { api } from '@/core/net/api'

const headImage = object({ uri: string() })

/** Fetches the faces to choose from; `sex` is "boy" or "girl". */
export const fetchHeadImages = (sex: string) => api.get('/v1/sysHeadImage/list', { sex }, { result: array(headImage) })
