import { constants, setPriority } from 'node:os'
import { buildDesign } from '../design/build'

/** `--anew` builds everything, as a release needs it. */
await buildDesign({
  anew: process.argv.includes('--anew'),
  onlyFilmsLack() {
    // The server that waits for the design can start now. It gets the processors first: the threads that make films
    // inherit this low priority.
    process.send?.('only films lack')
    setPriority(constants.priority.PRIORITY_BELOW_NORMAL)
  },
})
