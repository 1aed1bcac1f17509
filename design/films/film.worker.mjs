// Makes films in a thread of their own: drawing and packing them takes all of a processor.
import { parentPort } from 'node:worker_threads'
import { register } from 'tsx/esm/api'

register()
const { shootFilm } = await import('./shootFilm.ts')
let last = Promise.resolve()

parentPort.on('message', ({ id, film }) => {
  // One film is made at a time, as each holds all of its poses in memory.
  last = last.then(async () => {
    try {
      parentPort.postMessage({ id, ...(await shootFilm(film)) })
    } catch (error) {
      parentPort.postMessage({ id, error: `${error}` })
    }
  })
})
