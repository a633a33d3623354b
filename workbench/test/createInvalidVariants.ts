/** Values that a record may contain if the server, a cache or another container sends something unexpected. */
const invalidValues: readonly unknown[] = [null, 7, 'text', true, {}, {uri: 7}, [null]]

/** Yields copies of a value with one field replaced by an invalid value, for each field at every depth. */
export function* createInvalidVariants(value: unknown): Generator<unknown> {
  yield* invalidValues
  if (Array.isArray(value)) {
    for (const [index, item] of value.entries())
      for (const invalidItem of createInvalidVariants(item)) yield value.with(index, invalidItem)
  } else if (typeof value === 'object' && value !== null) {
    for (const [name, field] of Object.entries(value))
      for (const invalidField of createInvalidVariants(field)) yield {...value, [name]: invalidField}
  }
}
