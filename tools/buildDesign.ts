import { buildDesign } from '../design/build'

/** `--anew` for a release. */
await buildDesign({ anew: process.argv.includes('--anew') })
