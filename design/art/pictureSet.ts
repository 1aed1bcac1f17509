import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { IconifyJSON } from '@iconify-json/fluent-emoji-flat'

const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji-flat/icons.json')

/** The drawings of the picture set by their names. An import would take tens of megabytes more, in every thread. */
export const { icons }: IconifyJSON = JSON.parse(readFileSync(file, 'utf8'))
