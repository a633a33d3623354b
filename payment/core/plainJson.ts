const leftOut = new Set(['ApplePromotionDecryptKey', 'navigation', 'modalConfig', 'customerInfoData'])
const isLeftOut = (name: string) => leftOut.has(name) || /^customer[A-Z]/.test(name)

/** A payment's records as they may be stored and logged: without key words, the buyer's data and live objects. */
export const plainJson = (record: unknown): string =>
  JSON.stringify(record, (name, value) => {
    if (isLeftOut(name)) return undefined
    // An error's message is no field of its own.
    return value instanceof Error ? {...value, message: String(value)} : value
  })
