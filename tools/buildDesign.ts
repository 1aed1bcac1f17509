import { constants, setPriority } from 'node:os'
import { buildDesign, buildPart } from '../design/build'

/** Builds everything, with `--anew` as a release needs it; or only the part that a server asks for. */
const [what] = process.argv.slice(2)
// The app is open by then, and gets the processors first: the threads that make films inherit this low priority.
if (what === 'films') setPriority(constants.priority.PRIORITY_BELOW_NORMAL)
if (what === 'assets' || what === 'films') await buildPart(what)
else await buildDesign({ anew: what === '--anew' })
