import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test, vi } from 'vitest'
import { prepareLessonScript } from '@/core/script/prepareLessonScript'
import { roles, roleTable } from '../skeletons/figures/roles'
import { buildTrialStory } from './trialStory'

test('the trial play needs no network: all that it asks for comes with the app', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'trial-story-'))
  await buildTrialStory(folder)
  const made = (await readdir(folder, { recursive: true })).filter(path => path.includes('.'))
  const figures = roles.flatMap(({ path }) => ['png', 'json', 'atlas'].map(ending => `${path}.${ending}`))
  const scenes = ['review', 'test', 'word', 'amusement_park_poster'].map(name => `assets/x/courses/scenes/${name}.webp`)
  const manifest = Object.fromEntries([...made, ...figures, ...scenes].map(path => [path, [path]]))
  const lacking: string[] = []
  vi.stubGlobal('fetch', async (address: string) => {
    const path = address.slice(1)
    if (path === 'assets/AssetManifest.json') return Response.json(manifest)
    if (path === 'assets/x/courses/roles.json') return Response.json(roleTable())
    if (made.includes(path)) return new Response(new Uint8Array(await readFile(join(folder, path))))
    if (path in manifest) return new Response('drawn elsewhere')
    lacking.push(address)
    throw new TypeError('there is no network')
  })
  const isReady = await prepareLessonScript({ level: 'enlighten', name: '10000', isStory: true })
  await rm(folder, { recursive: true })
  expect(lacking).toEqual([])
  expect(isReady).toBe(true)
}, 60_000)
