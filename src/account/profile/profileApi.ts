import { array, object, string } from 'valibot'
import { api } from '@/core/net/api'

const headImage = object({ uri: string() })

/** The faces to choose from, for "boy" or "girl". */
export const fetchHeadImages = (sex: string) => api.get('/v1/sysHeadImage/list', { sex }, { result: array(headImage) })
