import type { NextFunction, Request, Response } from 'express'
import {
  type InferOutput,
  integer,
  maxValue,
  minValue,
  number,
  optional,
  picklist,
  pipe,
  strictObject,
  string,
} from 'valibot'

/** How a bad connection or a bad server shows itself. */
export const faultRequest = strictObject({
  /** What the address begins with, such as "/v1/stuInfo" or "/resources/". */
  path: optional(string(), '/'),
  kind: picklist([
    'late', // answers after `milliseconds`
    'silent', // does it, and never answers
    'cut', // does it, and the answer breaks off halfway
    'garbled', // does it, and the answer is no JSON
    'wrong', // does it, and the "result" has another shape
    'unreachable', // hangs up before anything is done
    'refused', // answers with `status`, and does nothing; 200 is a server that works and says no
  ]),
  status: optional(pipe(number(), integer(), minValue(200), maxValue(999)), 500),
  milliseconds: optional(number(), 3000),
  /** How many requests the fault spoils; without it, all until the faults are cleared. */
  times: optional(number(), Number.POSITIVE_INFINITY),
  /** How likely the fault spoils each request, from 0 to 1. */
  chance: optional(number(), 1),
})

type Fault = InferOutput<typeof faultRequest>

/** The faults that a developer or a journey switches on. */
export class Faults {
  private list: Fault[] = []

  add(fault: Fault): void {
    this.list.push(fault)
  }

  clear(): void {
    this.list = []
  }

  readonly spoil = async (request: Request, response: Response, next: NextFunction): Promise<void> => {
    const fault = this.list.find(
      ({ path, times, chance }) => times > 0 && request.originalUrl.startsWith(path) && Math.random() < chance,
    )
    if (!fault) return next()
    fault.times--
    response.locals.note = `made ${fault.kind}`
    switch (fault.kind) {
      case 'unreachable':
        request.socket.destroy()
        return
      case 'refused':
        response.status(fault.status).json({ status: 1, msg: '服务器错误' })
        return
      case 'late':
        await new Promise(resolve => setTimeout(resolve, fault.milliseconds))
        break
      case 'silent':
        response.json = () => response
        break
      case 'garbled':
        response.json = () => response.send('<html>502 Bad Gateway</html>')
        break
      case 'wrong': {
        const json = response.json.bind(response)
        response.json = body => json({ ...body, result: ['not', 'this'] })
        break
      }
      case 'cut':
        cutInHalf(response)
    }
    next()
  }
}

/** Sends half of the answer's first piece, and then nothing more. */
function cutInHalf(response: Response): void {
  const write = response.write.bind(response)
  const breakOff = (chunk: unknown) => {
    const bytes = typeof chunk === 'string' || Buffer.isBuffer(chunk) ? Buffer.from(chunk) : Buffer.alloc(0)
    write(bytes.subarray(0, Math.floor(bytes.length / 2)), () => response.socket?.destroy())
    return response
  }
  response.write = chunk => Boolean(breakOff(chunk))
  response.end = breakOff
}
