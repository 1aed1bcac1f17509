import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'

/** A web server for one journey, on a port of its own until it is stopped. */
export abstract class LocalServer {
  address = ''
  private readonly server = createServer((asked, response) => this.answer(asked, response))

  protected abstract answer(asked: IncomingMessage, response: ServerResponse): void

  async start(): Promise<this> {
    await new Promise<void>(done => this.server.listen(0, done))
    this.address = `http://localhost:${(this.server.address() as AddressInfo).port}/`
    return this
  }

  stop(): void {
    this.server.closeAllConnections()
    this.server.close()
  }
}
