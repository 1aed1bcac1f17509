import { fallback, parse, record, string } from 'valibot'
import { ResourceCache } from '@/core/resources/ResourceCache'

const table = fallback(record(string(), string()), {})
let sentences: Promise<Record<string, string>> | undefined

/** The sentence for a clip in which Moq only hums; undefined where the clip has real words. */
export async function sentenceIn(clip: string): Promise<string | undefined> {
  sentences ??= ResourceCache.instance.findJson('assets/x/music/sentences.json').then(found => parse(table, found))
  return (await sentences)[clip.replace(/^assets\/\w+\//, '')]
}
