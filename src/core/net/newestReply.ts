import { AppState } from '../startup/AppState'
import type { ApiReply } from './ApiReply'

/**
 * Keeps the newest reply about one thing that can be asked for in several ways, such as a level by its number or as the
 * child's own. On a bad line one of them may bring an older, cached reply: it must not take the place of what the child
 * has seen since.
 */
export function newestReply<Result>(nameOf: (result: Result) => unknown) {
  const replies = new Map<string, ApiReply<Result>>()
  return (reply: ApiReply<Result> | undefined): ApiReply<Result> | undefined => {
    if (!reply?.result) return reply
    const name = `${AppState.instance.userId} ${nameOf(reply.result)}`
    const before = replies.get(name)
    if (before?.serverTime && reply.serverTime && before.serverTime > reply.serverTime) return before
    replies.set(name, reply)
    return reply
  }
}
