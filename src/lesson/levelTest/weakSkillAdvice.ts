import { array, fallback, type InferOutput, parse, record, string } from 'valibot'
import { readAssetJson } from '@/core/resources/ResourceCache'

const advice = fallback(record(string(), array(string())), {})
let loadedAdvice: InferOutput<typeof advice> = {}

/** What can be done today for each skill, in words for a parent. Read once; without it nothing is recommended. */
export async function loadWeakSkillRecommendations(): Promise<typeof loadedAdvice> {
  if (!Object.keys(loadedAdvice).length)
    loadedAdvice = parse(advice, await readAssetJson('assets/x/config/weakSkillRecommend.json'))
  return loadedAdvice
}
