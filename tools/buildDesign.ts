import { constants, setPriority } from 'node:os'
import { buildDesign } from '../design/build'

/** `--anew` for a release. */
await buildDesign({
  anew: process.argv.includes('--anew'),
  onlyFilmsLack() {
    // The server that waits for it can open now, and has the processors first: threads that begin later are like this one.
    process.send?.('only films lack')
    setPriority(constants.priority.PRIORITY_BELOW_NORMAL)
  },
})
