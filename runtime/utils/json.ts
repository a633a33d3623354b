/** Parses a JSON object or array. Returns an empty object for any other string. */
export function tryParseJson<T extends object>(json: string): Partial<T> {
  try {
    const value: unknown = JSON.parse(json)
    return typeof value === 'object' && value !== null ? value : {}
  } catch {
    return {}
  }
}

/** Converts a value to JSON. Returns an empty string if that's impossible, as for functions and circular objects. */
export function tryStringifyJson(value: unknown): string {
  try {
    return JSON.stringify(value) ?? ''
  } catch {
    return ''
  }
}

/** Converts a value to JSON. Returns the value itself if that throws, as for circular objects. */
export function jsonObjectToString(value: unknown): unknown {
  try {
    return JSON.stringify(value)
  } catch {
    return value
  }
}
