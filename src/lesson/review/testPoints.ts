import { fallback, looseObject, optional, parse, string, unknown } from 'valibot'
import { maybe } from '@/core/net/fields'
import { asList } from '@/core/script/fields'

const pointed = fallback(looseObject({ test_point: maybe(string()), scripts: optional(unknown()) }), {})
const wrapped = fallback(looseObject({ scriptsAll: optional(unknown()) }), {})

interface TestPoints {
  weakVocabularies: string[]
  weakSentences: string[]
}

/** What questions are about, each once: single words, and whatever is longer. */
export function testPointsOf(questions: unknown): TestPoints {
  const points = new Set(asList(questions).flatMap(question => pointsOf(parse(wrapped, question).scriptsAll)))
  const isSentence = (point: string) => point.trim().includes(' ')
  return {
    weakVocabularies: [...points].filter(point => !isSentence(point)),
    weakSentences: [...points].filter(isSentence),
  }
}

/** What an item is about, or what the questions inside it are about. */
function pointsOf(item: unknown): string[] {
  const { test_point, scripts } = parse(pointed, item)
  if (test_point || !Array.isArray(scripts)) return test_point ? [test_point] : []
  return scripts.map(inner => parse(pointed, inner).test_point).filter(point => point !== undefined)
}
