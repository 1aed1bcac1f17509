// This is JavaScript because a new thread can't read TypeScript before it has registered tsx. It answers each question
// with the function that its program, a TypeScript file, exports by default.
import { parentPort, workerData } from 'node:worker_threads'
import { register } from 'tsx/esm/api'

register()
const { default: answer } = await import(workerData)

parentPort.on('message', async question => {
  try {
    parentPort.postMessage(await answer(question))
  } catch (error) {
    parentPort.postMessage({ error: `${error}` })
  }
})
