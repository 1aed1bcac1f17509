import { type Answer, ApiError, type SentRequest } from './ApiError'

interface ExchangeOptions extends RequestInit {
  address: string
  /** How long the answer may take to begin, and then to be complete. */
  timeoutMs: number
}

/** Sends a request over HTTP, and gives the answer, whatever its status. */
export async function exchange(
  sentRequest: SentRequest,
  { address, timeoutMs, signal, ...request }: ExchangeOptions,
): Promise<Answer> {
  const ending = endingWith(signal)
  const end = () => ending.abort()
  let timer = setTimeout(end, timeoutMs)
  let answered = false
  try {
    // The answer may tell who a child is: the browser's own cache would keep it unprotected, also after the sign-out.
    const response = await fetch(address, { ...request, cache: 'no-store', signal: ending.signal })
    answered = true
    clearTimeout(timer)
    timer = setTimeout(end, timeoutMs)
    return { status: response.status, headers: response.headers, text: await response.text() }
  } catch {
    if (signal?.aborted) throw new ApiError('cancel', sentRequest)
    if (ending.signal.aborted) throw new ApiError('receiveTimeout', sentRequest, '等待超时')
    throw answered
      ? new ApiError('unreadable', sentRequest, '数据不完整')
      : new ApiError('connectionError', sentRequest, '无法连接服务器')
  } finally {
    clearTimeout(timer)
  }
}

/** A controller that also aborts when the given signal does. */
export function endingWith(signal: AbortSignal | null | undefined): AbortController {
  const ending = new AbortController()
  if (signal?.aborted) ending.abort()
  signal?.addEventListener('abort', () => ending.abort())
  return ending
}
