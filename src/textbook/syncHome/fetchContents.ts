import type { RequestOptions } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import { unitContent } from '@/lesson'
import type { Slot } from './studySet'

const paths: Record<Slot, string> = {
  1: 'moduleList',
  2: 'wordList',
  3: 'wordList',
  4: 'wordList',
  5: 'dialogueList',
}

/** Fetches the contents of a unit for one module of the study set. */
export const fetchContents = (slot: Slot, unitId: number, options: RequestOptions = {}) =>
  formApi.get(`/v1/book/${paths[slot]}`, { unitId }, { ...options, result: listOf(unitContent), loading: false })
