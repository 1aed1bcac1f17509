/*
 * Checks how lessons, books and cached copies reach the device and stay whole there, with small
 * hosts that count what they are asked for. Most of the work runs inside the page, through the
 * modules that `window.moq` hands out, and only plain data comes back to be compared. Progress
 * lists and the hosts' counts together tell a file that was fetched from one that was already
 * there. The last journey kills the browser again and again on one profile, and compares what each
 * kill left behind with the hashes of the host.
 */
import assert from 'node:assert/strict'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { type Journey, onPage, openAs } from './journey'
import { KillableBrowser } from './KillableBrowser'
import { ResourceHost } from './ResourceHost'

const lessonId = 77

type Lesson = ReturnType<ResourceHost['lesson']>

/** Loads a lesson, and gives the progress that the child has seen; nothing where the lesson could not be loaded. */
function load(page: Page, lesson: Lesson): Promise<number[] | undefined> {
  // This function runs in the browser and sees nothing of the file around it, so the lesson is
  // passed in as an argument.
  return page.evaluate(async given => {
    const { LessonResourceStore, provideNotices } = await window.moq!.resources()
    const progress: number[] = []
    provideNotices({
      setLoadingProgress(fraction) {
        progress.push(fraction)
      },
    })
    const loaded = await LessonResourceStore.instance.loadLesson(given.lessonId, 'InTime', given)
    // An empty list counts as true: a lesson that was already complete gives `[]`, and only one
    // that failed to load gives no list.
    return loaded && progress
  }, lesson)
}

async function openPage(page: Page, address: string, hosts: string[]): Promise<void> {
  await page.goto(`${address}#/nowhere`)
  await page.waitForFunction(() => window.moq)
  await page.evaluate(async resourceHosts => {
    const { serverConfig } = await window.moq!.resources()
    // The hosts are changed in the memory of the page, so they have to be set again whenever the
    // page has been loaded anew.
    Object.assign(serverConfig, { resourceHosts })
  }, hosts)
}

/** Runs in the page: true where the beginning of a file is on the device. */
async function hasPart(): Promise<boolean> {
  // With `create`, a look before the first download finds an empty folder instead of failing.
  const parts = await (await navigator.storage.getDirectory()).getDirectoryHandle('parts', { create: true })
  for await (const part of parts.values())
    if (part instanceof FileSystemFileHandle && (await part.getFile()).size) return true
  return false
}

interface Found {
  /** SHA-256 of each file of a lesson, by its path on the host. */
  files: Record<string, string>
  /** The hash that the database has for each file. */
  rows: Record<string, string>
  /**
   * Addresses of cached copies whose content no longer has the fingerprint noted in their own
   * `x-tag` header.
   */
  brokenCopies: string[]
}

/** Everything that the device holds of these lessons. */
function lookThrough(page: Page, lessons: number[]): Promise<Found> {
  return page.evaluate(async given => {
    const { files, fingerprint, PreviewResourceTableSchema, ResourceDatabase } = await window.moq!.resources()
    const found: Found = { files: {}, rows: {}, brokenCopies: [] }
    await new PreviewResourceTableSchema().firstByKey('')
    for (const { fileUrl, fileHash } of await ResourceDatabase.query('select * from PreviewResource'))
      found.rows[`${fileUrl}`] = `${fileHash}`
    for (const lesson of given) {
      // The keys take the form `lessons/101/name`, the same as the paths on the host, so that
      // `checkFiles` can ask the host for the hash of each.
      await Promise.all(
        [...(await files.namesIn(`/files/Preview/${lesson}`))].map(async name => {
          const file = await files.find(`/files/Preview/${lesson}/${name}`)
          found.files[`lessons/${lesson}/${name}`] = await fingerprint(new Uint8Array(await file!.arrayBuffer()))
        }),
      )
    }
    // Opening a cache that doesn't exist creates it, so a device without copies gives an empty
    // list.
    const copies = await caches.open('courses')
    await Promise.all(
      (await copies.keys()).map(async request => {
        const copy = (await copies.match(request))!
        const tag = copy.headers.get('x-tag')
        if (tag !== (await fingerprint(new Uint8Array(await copy.arrayBuffer())))) found.brokenCopies.push(request.url)
      }),
    )
    return found
  }, lessons)
}

export const journeys: Journey[] = [
  {
    name: 'a lesson comes from the host that lives, and is fetched once',
    async run({ page, address }) {
      const host = await new ResourceHost().start()
      try {
        // The first address is the dead one, so each file has to come from the second.
        const hosts = ['http://localhost:9/', host.address]
        await openPage(page, address, hosts)
        const progress = await load(page, host.lesson(lessonId, 10))
        // Ten files give ten steps of progress, and the last step is the whole, 1.
        assert.equal(progress?.length, 10)
        assert.equal(progress.at(-1), 1)
        assert.equal(host.asked.length, 10)

        await openPage(page, address, hosts)
        // Nothing had to be fetched: no progress, and the host's count stays at ten.
        assert.deepEqual(await load(page, host.lesson(lessonId, 10)), [])
        assert.equal(host.asked.length, 10)

        const changed = `lessons/${lessonId}/file 3.webp`
        host.change(changed)
        // One file of ten has a new hash, so there is a single step of 0.1, and the host is asked
        // for that file alone.
        assert.deepEqual(await load(page, host.lesson(lessonId, 10)), [0.1])
        assert.deepEqual(host.asked.slice(10), [changed])

        // A server may count its hashes in another way.
        await page.reload()
        await openPage(page, address, hosts)
        const other = host.lesson(lessonId + 1, 2)
        // Reversed, the hashes no longer match the content as the host counts it, yet the two
        // files must load.
        for (const row of other.resourceList) row.fileHash = [...row.fileHash].reverse().join('')
        assert.equal((await load(page, other))?.length, 2)
        // Ten files at first, one changed and two of the other lesson: 13 requests, so a strange
        // hash doesn't make a file be fetched twice.
        assert.equal(host.asked.length, 13)
      } finally {
        host.stop()
      }
    },
  },
  {
    name: 'a file that breaks off is continued from the next host',
    async run({ page, address }) {
      const weak = new ResourceHost()
      const strong = new ResourceHost()
      weak.isWeak = true
      strong.isLast = true
      const hosts = await Promise.all([weak.start(), strong.start()])
      try {
        const lesson = strong.lesson(lessonId, 1)
        await openPage(
          page,
          address,
          hosts.map(host => host.address),
        )
        // Not awaited yet: the connection has to break while the file is on its way, after its
        // first bytes have been stored and before the load can end.
        const loaded = load(page, lesson)
        await page.waitForFunction(hasPart)
        weak.breakOff()
        assert.deepEqual(await loaded, [1])
        assert.equal(weak.asked.length, 1)
        // The second host was asked to go on from a point within the file, so the stored part was
        // put to use.
        assert.equal(strong.continued.length, 1)
      } finally {
        for (const host of hosts) host.stop()
      }
    },
  },
  {
    name: 'a lesson and a book open again without a connection, and on a full tablet',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), '/nowhere')
      // Gives a few plain values that can be compared: the same call must give the same result
      // online, offline and with no room left.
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

      await page.context().setOffline(false)
      await page.reload()
      await onPage(page, '/nowhere')
      const tablet = await page.context().newCDPSession(page)
      const { origin } = new URL(address)
      const { usage } = await tablet.send('Storage.getUsageAndQuota', { origin })
      // The limit is set to just what is in use, so that there is no room for anything more.
      await tablet.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: usage })
      assert.deepEqual(await open(), opened)
    },
  },
  {
    name: 'killed at fifty moments, the device holds nothing broken',
    alone: true,
    async run({ address }) {
      // Ten kills, each meeting five devices, make the fifty moments.
      await killTenTimes(address, 5)
    },
  },
]

/** The lessons that are loading when the browser is killed, one for each kill. */
const killedLessons = Array.from({ length: 10 }, (_, kill) => 101 + kill)
const filesOfLesson = 24
const copiesOfLesson = 10

/**
 * Kills the browser ten times while it loads lessons. Each device is an origin of its own in this browser, so that one
 * kill meets each of them at another moment.
 */
async function killTenTimes(address: string, count: number): Promise<void> {
  const hosts = await Promise.all(Array.from({ length: count }, () => new ResourceHost().start()))
  const devices = hosts.map((host, index) => {
    const noted: string[] = []
    // With `localhost` in the address, the first device becomes `device0.localhost`: another
    // origin, and so a storage of its own.
    return { host, noted, address: address.replace('localhost', `device${index}.localhost`) }
  })
  // Each browser starts on this same folder, which is how the files of one visit outlive the kill
  // and are found by the next.
  const profile = mkdtempSync(join(tmpdir(), 'moq-killed-'))

  // One life of the browser: open every device, check what the last kill left there, do the
  // action, and kill. The check comes before the action, so the damage of one kill is found at the
  // start of the next visit.
  const visit = async (action: (open: { host: ResourceHost; page: Page }[]) => Promise<void>) => {
    const browser = await KillableBrowser.start(profile)
    const open = async (device: (typeof devices)[number]) => {
      const page = await browser.newPage()
      await openPage(page, device.address, [device.host.address])
      const found = await lookThrough(page, killedLessons)
      checkFiles(found, device.host)
      // A file that the database listed at the last visit must still be listed, whatever the kill
      // has interrupted since.
      for (const path of device.noted) assert.ok(found.rows[path], `${path} is forgotten`)
      device.noted = Object.keys(found.rows)
      return { host: device.host, page }
    }
    try {
      await action(await Promise.all(devices.map(open)))
    } finally {
      await browser.kill()
    }
  }
  try {
    for (const [kill, lesson] of killedLessons.entries()) {
      await visit(async open => {
        // A random file from 0 to 23. Only one device waits for it, and the others wait for file
        // 0: with five devices, kill 7 picks device 2, as 7 % 5 is 2. Over ten kills each device
        // has this turn twice.
        const moment = Math.floor(Math.random() * filesOfLesson)
        const reached = open.map(({ host }, index) => {
          const file = index === kill % count ? moment : 0
          // Asked for before the loads begin below, so that no request can come too early to be
          // noticed.
          return host.whenAsked(`lessons/${lesson}/file ${file}.webp`)
        })
        for (const { host, page } of open) {
          // Neither call is awaited, as the kill is meant to cut them off; the empty `catch` keeps
          // the errors that follow from ending the run.
          load(page, host.lesson(lesson, filesOfLesson)).catch(() => {})
          keepCopies(page, host, lesson).catch(() => {})
        }
        await Promise.all(reached)
        // Up to 50 milliseconds more, so that the kill falls at varying points of receiving and
        // storing.
        await new Promise(resolve => setTimeout(resolve, Math.random() * 50))
      })
    }
    // A kill can lose a file that the database already lists: it is loaded again, and then nothing is missing.
    await visit(async open => {
      await Promise.all(
        open.map(async ({ host, page }) => {
          for (const lesson of killedLessons) assert.ok(await load(page, host.lesson(lesson, filesOfLesson)))
          const { files, rows } = await lookThrough(page, killedLessons)
          // Ten lessons of 24 files make 240 on each device.
          assert.equal(Object.keys(files).length, killedLessons.length * filesOfLesson)
          // Sorted, as the files are noted in the order in which their reading ends, which can
          // differ from that of the rows.
          assert.deepEqual(Object.keys(rows).sort(), Object.keys(files).sort())
        }),
      )
    })
  } finally {
    for (const host of hosts) host.stop()
    // The folder goes only after the last browser using it has been killed, which `visit` sees to
    // even when a check fails.
    rmSync(profile, { recursive: true, force: true })
  }
}

/**
 * Files are compared by their content and rows by the MD5 hash they list. A row without its file
 * passes here, but a file with wrong content doesn't.
 */
function checkFiles({ files, rows, brokenCopies }: Found, host: ResourceHost): void {
  for (const [path, hash] of Object.entries(files)) assert.equal(hash, host.hashOf(path, 'sha256'), path)
  for (const [path, hash] of Object.entries(rows)) assert.equal(hash, host.hashOf(path, 'md5'), path)
  assert.deepEqual(brokenCopies, [])
}

function keepCopies(page: Page, host: ResourceHost, lesson: number): Promise<unknown> {
  // Ten addresses for each lesson, from `copies/101/0` to `copies/101/9` for the first, fetched at
  // the same time as its files so that a kill can meet the cache at work too.
  const addresses = Array.from({ length: copiesOfLesson }, (_, index) => `${host.address}copies/${lesson}/${index}`)
  return page.evaluate(async given => {
    const { ResourceCache } = await window.moq!.resources()
    await Promise.all(given.map(address => ResourceCache.instance.fetchFile(address)))
  }, addresses)
}
