/*
 * Reads the source files below this folder, notes which feature imports from which, and fails if
 * some depend on each other in a circle.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'

const lower = ['platform', 'core', 'layout', 'media', 'ui']

test('features reach each other in one direction', () => {
  const reached = new Map<string, Set<string>>()
  for (const path of readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' })) {
    const room = path.split(/[\\/]/)[0] ?? ''
    // A file directly in this folder has no room: its first part is the whole path.
    if (room === path || lower.includes(room) || !/\.tsx?$/.test(path) || path.includes('.test.')) continue
    const code = readFileSync(join(import.meta.dirname, path), 'utf8')
    const others = reached.get(room) ?? new Set()
    for (const [, other = ''] of code.matchAll(/ from '@\/(\w+)'/g)) if (!lower.includes(other)) others.add(other)
    reached.set(room, others)
  }
  // Features that reach no other are removed, one after the other. Those that are left depend on each other in a
  // circle.
  for (let before = -1; before !== reached.size; ) {
    before = reached.size
    // If A needs B and B needs none, B goes first and then A. If both need each other, both stay.
    for (const [room, others] of reached) if (![...others].some(other => reached.has(other))) reached.delete(room)
  }
  expect([...reached].map(([room, others]) => `${room} → ${[...others]}`)).toEqual([])
})
