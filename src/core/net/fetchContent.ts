import type { Bytes } from '@/platform/FileCache'
import { network } from '@/platform/network'
import { retry } from './retry'

/** The error where a host has answered that it has no such file; any other failure may be gone the next time. */
export class MissingFileError extends Error {}

const hadBefore = new Set<string>()

/**
 * Fetches a file that comes with the app. It is there for sure, so a failure is the connection's, and is tried again.
 */
export function fetchOwnFile(address: string): Promise<Bytes> {
  // Such a file doesn't change while the app runs: the browser asks only once whether its copy is the newest.
  let cache: RequestCache = hadBefore.has(address) ? 'force-cache' : 'default'
  const attempt = () => {
    const coming = fetchContent(address, { cache })
    // A browser may keep half of a file that broke off as if it were whole.
    cache = 'reload'
    return coming
  }
  const coming = retry(attempt, error => network.online && !(error instanceof MissingFileError))
  return coming.then(content => {
    hadBefore.add(address)
    return content
  })
}

const longestSilenceMs = 60_000

/** Downloads a file in a queue: a download that stands still is aborted, so that the next one can begin. */
export async function downloadContent(address: string): Promise<Bytes> {
  const line = new AbortController()
  let silence: ReturnType<typeof setTimeout> | undefined
  const onData = () => {
    clearTimeout(silence)
    silence = setTimeout(() => line.abort(), longestSilenceMs)
  }
  onData()
  try {
    return await fetchContent(address, { cache: 'no-store', signal: line.signal }, onData)
  } finally {
    clearTimeout(silence)
  }
}

export async function fetchContent(address: string, request?: RequestInit, onData?: () => void): Promise<Bytes> {
  const reply = await fetch(address, request)
  const { status, headers } = reply
  if (status >= 500) throw new Error(`${address}: ${status}`)
  // Servers of web apps answer an unknown address with the app's own page.
  const isPage = headers.get('content-type')?.startsWith('text/html') && !address.endsWith('.html')
  if (!reply.ok || isPage) throw new MissingFileError(`${address}: ${isPage ? 404 : status}`)
  const content = new Uint8Array(await (onData ? listenedTo(reply, onData) : reply).arrayBuffer())
  // For packed content and for other hosts, the header doesn't tell the size of what arrives here.
  const size = reply.type === 'basic' && !headers.get('content-encoding') && headers.get('content-length')
  if (size && Number(size) !== content.length) throw new Error(`${address} broke off`)
  return content
}

function listenedTo({ body }: Response, onData: () => void): Response {
  const pieces = new TransformStream<Bytes, Bytes>({
    transform(piece, onward) {
      onData()
      onward.enqueue(piece)
    },
  })
  return new Response(body?.pipeThrough(pieces))
}
