import { buildDesign } from '../design/build'

await buildDesign()
