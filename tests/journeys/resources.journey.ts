import assert from 'node:assert/strict'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { type Journey, openAs } from './journey'
import { KillableBrowser } from './KillableBrowser'
import { ResourceHost } from './ResourceHost'

const lessonId = 77

type Lesson = ReturnType<ResourceHost['lesson']>

/** Gives the progress that the child has seen, or nothing where the lesson could not be had. */
function load(page: Page, lesson: Lesson): Promise<number[] | undefined> {
  return page.evaluate(async given => {
    const { LessonResourceStore, provideNotices } = await window.moq!.resources()
    const progress: number[] = []
    provideNotices({
      setLoadingProgress(fraction) {
        progress.push(fraction)
      },
    })
    const loaded = await LessonResourceStore.instance.loadLesson(given.lessonId, 'InTime', given)
    return loaded && progress
  }, lesson)
}

async function openPage(page: Page, address: string, hosts: string[]): Promise<void> {
  await page.goto(`${address}#/nowhere`)
  await page.waitForFunction(() => window.moq)
  await page.evaluate(async resourceHosts => {
    const { serverConfig } = await window.moq!.resources()
    Object.assign(serverConfig, { resourceHosts })
  }, hosts)
}

interface Found {
  /** SHA-256 of each file of a lesson, by its path on the host. */
  files: Record<string, string>
  /** The hash that the database has of it. */
  rows: Record<string, string>
  brokenCopies: string[]
}

/** What the device holds. */
function lookThrough(page: Page): Promise<Found> {
  return page.evaluate(async () => {
    const { files, fingerprint, PreviewResourceTableSchema, ResourceDatabase } = await window.moq!.resources()
    const found: Found = { files: {}, rows: {}, brokenCopies: [] }
    await new PreviewResourceTableSchema().firstByKey('')
    for (const { fileUrl, fileHash } of await ResourceDatabase.query('select * from PreviewResource'))
      found.rows[`${fileUrl}`] = `${fileHash}`
    for (let lesson = 1; lesson <= 10; lesson++)
      for (const name of await files.namesIn(`/files/Preview/${lesson}`)) {
        const file = await files.find(`/files/Preview/${lesson}/${name}`)
        found.files[`lessons/${lesson}/${name}`] = await fingerprint(new Uint8Array(await file!.arrayBuffer()))
      }
    const copies = await caches.open('courses')
    for (const request of await copies.keys()) {
      const copy = (await copies.match(request))!
      const tag = copy.headers.get('x-tag')
      if (tag !== (await fingerprint(new Uint8Array(await copy.arrayBuffer())))) found.brokenCopies.push(request.url)
    }
    return found
  })
}

export const journeys: Journey[] = [
  {
    name: 'a lesson comes from the host that lives, and is fetched once',
    async run({ page, address }) {
      const host = await new ResourceHost().start()
      try {
        const hosts = ['http://localhost:9/', host.address]
        await openPage(page, address, hosts)
        const progress = await load(page, host.lesson(lessonId, 10))
        assert.equal(progress?.length, 10)
        assert.equal(progress.at(-1), 1)
        assert.equal(host.asked.length, 10)

        await openPage(page, address, hosts)
        assert.deepEqual(await load(page, host.lesson(lessonId, 10)), [])
        assert.equal(host.asked.length, 10)

        const changed = `lessons/${lessonId}/file 3.webp`
        host.change(changed)
        assert.deepEqual(await load(page, host.lesson(lessonId, 10)), [0.1])
        assert.deepEqual(host.asked.slice(10), [changed])
      } finally {
        host.stop()
      }
    },
  },
  {
    name: 'a file that breaks off is continued from the next host',
    async run({ page, address }) {
      const hosts = await Promise.all([new ResourceHost(true).start(), new ResourceHost().start()])
      const [weak, strong] = hosts
      try {
        const lesson = strong!.lesson(lessonId, 1)
        await openPage(
          page,
          address,
          hosts.map(host => host.address),
        )
        assert.deepEqual(await load(page, lesson), [1])
        assert.equal(weak!.asked.length, 1)
        assert.equal(strong!.continued.length, 1)
      } finally {
        for (const host of hosts) host.stop()
      }
    },
  },
  {
    name: 'a lesson and a book open again without a connection',
    async run({ page, address }) {
      await openAs(page, address, '13800000001', '/nowhere')
      const open = () =>
        page.evaluate(async () => {
          const { LessonResourceStore, openStoredBook, preparePictureBook } = await window.moq!.resources()
          const lesson = await LessonResourceStore.instance.loadLesson(2, 'InTime')
          const book = (await preparePictureBook(1)) ? await openStoredBook(1) : undefined
          return { picture: lesson?.cardList?.[0]?.finalUrl, book: book?.content, files: book?.paths.size }
        })
      const opened = await open()
      assert.match(`${opened.picture}`, /^\/files\/Preview\/2\/\w+\.webp$/)
      assert.ok(opened.book)
      await page.context().setOffline(true)
      assert.deepEqual(await open(), opened)
    },
  },
  {
    name: 'killed at fifty moments, the device holds nothing broken',
    alone: true,
    timeoutMs: 600_000,
    async run({ address }) {
      await Promise.all(Array.from({ length: 5 }, () => killTenTimes(address)))
    },
  },
]

async function killTenTimes(address: string): Promise<void> {
  const host = await new ResourceHost().start()
  const profile = mkdtempSync(join(tmpdir(), 'moq-killed-'))
  let noted: string[] = []
  const visit = async (action: (page: Page) => Promise<void>) => {
    const browser = await KillableBrowser.start(profile)
    try {
      await openPage(browser.page, address, [host.address])
      const found = await lookThrough(browser.page)
      checkFiles(found, host)
      for (const path of noted) assert.ok(found.rows[path], `${path} is forgotten`)
      noted = Object.keys(found.rows)
      await action(browser.page)
    } finally {
      await browser.kill()
    }
  }
  try {
    for (let lesson = 1; lesson <= 10; lesson++)
      await visit(async page => {
        const begun = host.nextRequest()
        load(page, host.lesson(lesson, 60)).catch(() => {})
        keepCopies(page, host, lesson).catch(() => {})
        await begun
        await new Promise(resolve => setTimeout(resolve, Math.random() * 500))
      })
    await visit(async page => assert.ok(await load(page, host.lesson(10, 60))))
  } finally {
    host.stop()
    rmSync(profile, { recursive: true, force: true })
  }
}

function checkFiles({ files, rows, brokenCopies }: Found, host: ResourceHost): void {
  for (const [path, hash] of Object.entries(files)) assert.equal(hash, host.hashOf(path, 'sha256'), path)
  for (const [path, hash] of Object.entries(rows)) {
    assert.equal(hash, host.hashOf(path, 'md5'), path)
    assert.ok(files[path], `${path} is noted, but not there`)
  }
  assert.deepEqual(brokenCopies, [])
}

function keepCopies(page: Page, host: ResourceHost, lesson: number): Promise<unknown> {
  const addresses = Array.from({ length: 30 }, (_, index) => `${host.address}copies/${lesson}/${index}`)
  return page.evaluate(async given => {
    const { ResourceCache } = await window.moq!.resources()
    await Promise.all(given.map(address => ResourceCache.instance.fetchFile(address)))
  }, addresses)
}
