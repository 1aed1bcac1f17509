import assert from 'node:assert/strict'
import { type ChildProcess, spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium, type Page } from 'playwright-core'
import { findChromium } from '../../tools/chromium'
import { type Journey, openAs } from './journey'

const lessonId = 77

/** A resource host of its own, which counts what it is asked for. */
class Host {
  readonly asked: string[] = []
  private readonly server: Server
  private wasAsked = () => {}
  address = ''

  constructor(private readonly version: Record<string, number> = {}) {
    this.server = createServer((request, response) => {
      const name = decodeURIComponent(request.url?.slice(1) ?? '')
      response.setHeader('Access-Control-Allow-Origin', '*')
      response.setHeader('Access-Control-Allow-Headers', '*')
      if (request.method === 'GET') {
        this.asked.push(name)
        this.wasAsked()
      }
      response.end(request.method === 'GET' ? this.content(name) : undefined)
    })
  }

  async start(): Promise<this> {
    await new Promise<void>(done => this.server.listen(0, done))
    this.address = `http://localhost:${(this.server.address() as AddressInfo).port}/`
    return this
  }

  stop(): void {
    this.server.closeAllConnections()
    this.server.close()
  }

  nextRequest(): Promise<void> {
    return new Promise(resolve => {
      this.wasAsked = resolve
    })
  }

  change(name: string): void {
    this.version[name] = (this.version[name] ?? 0) + 1
  }

  /** The lesson as the server lists it. */
  lesson(id: number, files: number) {
    const resourceList = Array.from({ length: files }, (_, index) => {
      const fileUrl = `lessons/${id}/file ${index}.webp`
      const fileHash = this.hashOf(fileUrl, 'md5')
      return { id: index, fileName: `file ${index}.webp`, fileUrl, fileHash, resVersion: 1 }
    })
    return { lessonId: id, lessonStages: [{ id: 1, stage: 1 }], resourceList }
  }

  hashOf(name: string, kind: 'md5' | 'sha256'): string {
    return createHash(kind).update(this.content(name)).digest('hex')
  }

  private content(name: string): Buffer {
    const seed = createHash('sha256')
      .update(`${name} ${this.version[name] ?? 0}`)
      .digest()
    return Buffer.alloc(20_000 + seed.readUInt16LE() * 4, seed)
  }
}

/** A browser that can be killed, with a profile that outlives it. */
class KillableBrowser {
  private constructor(
    private readonly process: ChildProcess,
    readonly page: Page,
  ) {}

  static async start(profile: string): Promise<KillableBrowser> {
    const options = ['--headless=new', '--no-sandbox', '--no-first-run', '--remote-debugging-port=0']
    const child = spawn(findChromium(), [...options, `--user-data-dir=${profile}`, 'about:blank'], {
      detached: true,
      stdio: ['ignore', 'ignore', 'pipe'],
    })
    const endpoint = await new Promise<string>((resolve, reject) => {
      let said = ''
      child.stderr.on('data', text => {
        said += text
        const found = /DevTools listening on (ws:\S+)/.exec(said)?.[1]
        if (found) resolve(found)
      })
      child.on('exit', () => reject(new Error(said)))
    })
    const [context] = (await chromium.connectOverCDP(endpoint)).contexts()
    return new KillableBrowser(child, await context!.newPage())
  }

  async kill(): Promise<void> {
    const over = new Promise(done => this.process.once('exit', done))
    process.kill(-this.process.pid!, 'SIGKILL')
    await over
  }
}

type Lesson = ReturnType<Host['lesson']>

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
    const { files, fingerprint, ResourceDatabase } = await window.moq!.resources()
    const found: Found = { files: {}, rows: {}, brokenCopies: [] }
    for (const { fileUrl, fileHash } of await ResourceDatabase.query('select * from PreviewResource').catch(() => []))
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
      const host = await new Host().start()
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
  const host = await new Host().start()
  const profile = mkdtempSync(join(tmpdir(), 'moq-killed-'))
  try {
    for (let lesson = 1; lesson <= 10; lesson++)
      await visit(profile, address, host, async page => {
        const begun = host.nextRequest()
        load(page, host.lesson(lesson, 60)).catch(() => {})
        keepCopies(page, host, lesson).catch(() => {})
        await begun
        await new Promise(resolve => setTimeout(resolve, Math.random() * 500))
      })
    await visit(profile, address, host, async page => assert.ok(await load(page, host.lesson(10, 60))))
  } finally {
    host.stop()
    rmSync(profile, { recursive: true, force: true })
  }
}

/** Looks through what the visits before have left, and ends by killing the browser. */
async function visit(profile: string, address: string, host: Host, action: (page: Page) => Promise<void>) {
  const browser = await KillableBrowser.start(profile)
  try {
    await openPage(browser.page, address, [host.address])
    const { files, rows, brokenCopies } = await lookThrough(browser.page)
    for (const [path, hash] of Object.entries(files)) assert.equal(hash, host.hashOf(path, 'sha256'), path)
    for (const [path, hash] of Object.entries(rows)) {
      assert.equal(hash, host.hashOf(path, 'md5'), path)
      assert.ok(files[path], `${path} is noted, but not there`)
    }
    assert.deepEqual(brokenCopies, [])
    await action(browser.page)
  } finally {
    await browser.kill()
  }
}

function keepCopies(page: Page, host: Host, lesson: number): Promise<unknown> {
  const addresses = Array.from({ length: 30 }, (_, index) => `${host.address}copies/${lesson}/${index}`)
  return page.evaluate(async given => {
    const { ResourceCache } = await window.moq!.resources()
    await Promise.all(given.map(address => ResourceCache.instance.fetchFile(address)))
  }, addresses)
}
