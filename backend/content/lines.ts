import { readFileSync } from 'node:fs'

/** A file beside this one. */
export const read = (name: string): string => readFileSync(new URL(name, import.meta.url), 'utf8')

/** The lines of a file, without the empty ones. */
export const linesOf = (name: string): string[] =>
  read(name)
    .split('\n')
    .map(line => line.trim())
    .filter(Boolean)

/** The texts of a line, without the sign at its beginning that tells what it is. */
export const fieldsOf = (line: string): string[] =>
  line
    .replace(/^\S+ /, '')
    .split('|')
    .map(text => text.trim())
