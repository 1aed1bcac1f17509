import { array, type GenericSchema, pipe, safeParse, transform, unknown } from 'valibot'

/** For a reply whose entries stand each by itself: one that can't be used doesn't take the others with it. */
export const listOf = <Schema extends GenericSchema>(schema: Schema) =>
  pipe(
    array(unknown()),
    transform(items =>
      items.flatMap(item => {
        const read = safeParse(schema, item)
        return read.success ? [read.output] : []
      }),
    ),
  )
