/** The record or list that a JSON text holds. Of any other text, an empty record. */
export function tryParseJson<T extends object>(json: string): Partial<T> {
  try {
    const value: unknown = JSON.parse(json)
    return typeof value === 'object' && value !== null ? value : {}
  } catch {
    return {}
  }
}

/** Empty for what has no JSON text, such as a function or a record that holds itself. */
export function tryStringifyJson(value: unknown): string {
  try {
    return JSON.stringify(value) ?? ''
  } catch {
    return ''
  }
}

/** What has no JSON text stays as it is. */
export function jsonObjectToString(value: unknown): unknown {
  try {
    return JSON.stringify(value)
  } catch {
    return value
  }
}
