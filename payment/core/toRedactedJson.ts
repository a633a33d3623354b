const omittedFields = new Set(['ApplePromotionDecryptKey', 'navigation', 'modalConfig', 'customerInfoData'])
const isOmitted = (name: string) => omittedFields.has(name) || /^customer[A-Z]/.test(name)

/** Returns a copy of payment data that can be stored, without what `toRedactedJson` leaves out. */
export const redact = (record: object): unknown => JSON.parse(toRedactedJson(record))

/**
 * Serializes payment data for storage and logs, without secrets, the buyer's data and live objects such as
 * `navigation`.
 */
export const toRedactedJson = (record: unknown): string =>
  JSON.stringify(record, (name, value) => {
    if (isOmitted(name)) return undefined
    // An error's message isn't enumerable, so `JSON.stringify` would skip it.
    return value instanceof Error ? {...value, message: String(value)} : value
  })
