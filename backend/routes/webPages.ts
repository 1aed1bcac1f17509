import { randomBytes } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import express, { Router } from 'express'
import { type Endpoints, forChild } from '../http/endpoint'
import type { Account } from '../model/account'
import { cardById } from '../model/catalogue'
import { challengeRecord } from '../model/challenge'
import { day, dayOf, mondayOf, monthText } from '../model/days'
import type { Services } from '../services'

const lifetime = 10 * 60 * 1000
const tokens = new Map<string, { child: number; ends: number }>()

/** Gives a token for ten minutes, with which our own web pages can read the child's week, and nothing else. */
export const webTokens: Endpoints = {
  'GET /v1/stuInfo/getWebToken': forChild({}, (child, _fields, { now }) => {
    for (const [token, { ends }] of tokens) if (ends < now()) tokens.delete(token)
    const token = randomBytes(18).toString('base64url')
    tokens.set(token, { child: child.id, ends: now() + lifetime })
    return token
  }),
}

const folder = join(import.meta.dirname, '../web')
/** The scripts of the pages. These follow fingers with the same code as the app. */
const scripts: Record<string, string> = {
  '/channels.js': join(folder, 'channels.ts'),
  '/fingers.js': join(import.meta.dirname, '../../src/platform/fingers.ts'),
  '/page.js': join(folder, 'page.ts'),
  '/story/story.js': join(folder, 'story/story.ts'),
  '/tvq/pages.js': join(folder, 'tvq/pages.ts'),
}

/** The campaigns' web pages, which run in the app. */
export function webPages({ accounts, now }: Services): Router {
  const router = Router()
  router.use((_request, response, next) => {
    // The app shows these pages in a frame without an origin.
    response.set('Access-Control-Allow-Origin', '*')
    next()
  })
  router.use(express.static(folder))
  for (const [address, script] of Object.entries(scripts)) {
    router.get(address, async (_request, response) => {
      const { transformWithOxc } = await import('vite')
      const { code } = await transformWithOxc(await readFile(script, 'utf8'), script)
      response.type('js').send(code)
    })
  }
  router.use('/fonts', express.static(join(import.meta.dirname, '../../design/fonts')))
  router.get('/week', ({ query: { rwtk } }, response) => {
    const known = typeof rwtk === 'string' ? tokens.get(rwtk) : undefined
    const child = known && known.ends > now() ? accounts.byId(known.child) : undefined
    if (child) response.json(weekOf(child, now() + child.daysAhead * day))
    else response.status(403).json({})
  })
  return router
}

const shownCards = 8

/** What the child has learnt since Monday. */
function weekOf(child: Account, now: number) {
  const today = dayOf(now)
  const monday = mondayOf(now)
  const week = Object.entries(child.log).flatMap(([day, log]) => (Number(day) >= monday ? log : []))
  const taught = week.flatMap(({ courses, newWords }) => [
    ...courses.flatMap(id => cardById(id)?.course?.wordIds ?? []),
    ...newWords,
  ])
  const wordIds = [...new Set(taught)]
  const { continueDays, targetDays } = challengeRecord(child, monthText(now), now)
  return {
    name: child.profile.name ?? 'My',
    isBoy: child.profile.sex === 'boy',
    days: week.length,
    words: wordIds.length,
    cards: wordIds.slice(0, shownCards),
    challenge: { days: continueDays, target: targetDays, learntToday: child.log[today] !== undefined },
  }
}
