/** In-memory `localStorage` of the simulated phone, for tests without a browser. */
export class InMemoryStorage {
  [key: string]: unknown
  getItem(key: string) {
    return this[key] ?? null
  }
  setItem(key: string, text: string) {
    this[key] = text
  }
  removeItem(key: string) {
    delete this[key]
  }
  clear() {
    for (const key in this) delete this[key]
  }
}
