import { array } from 'valibot'
import { formApi } from '@/core/net/api'
import { unitContent } from '@/lesson'
import type { Slot } from './studySet'

const paths: Record<Slot, string> = {
  1: 'moduleList',
  2: 'wordList',
  3: 'wordList',
  4: 'wordList',
  5: 'dialogueList',
}

/** What a unit has for a module of the study set. */
export const fetchContents = (slot: Slot, unitId: number) =>
  formApi.get(`/v1/book/${paths[slot]}`, { unitId }, { result: array(unitContent), loading: false })
