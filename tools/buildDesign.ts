import { constants, setPriority } from 'node:os'
import { setFlagsFromString } from 'node:v8'
import { buildDesignApart, buildPart } from '../design/build'

// Makes Node free memory early. On a machine with much of it, the heap would grow to several times of what is in use.
setFlagsFromString('--heap-growing-percent=20')

/** Builds everything, with `--anew` as a release needs it; or only the part that a server asks for. */
const [what] = process.argv.slice(2)
// The app is open by then, and gets the processors first: the threads that make films inherit this low priority.
if (what === 'films') setPriority(constants.priority.PRIORITY_BELOW_NORMAL)
if (what === 'assets' || what === 'films') {
  await buildPart(what)
} else {
  const makeFilms = await buildDesignApart({ anew: what === '--anew' })
  await makeFilms()
}
