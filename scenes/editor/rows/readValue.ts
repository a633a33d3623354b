interface RangeValue {
  min?: number | string
  max?: number | string
  value?: number | string
  rule?: string
}

/** A range or threshold, which is stored as JSON text. One that can't be read is empty. */
export function readValue(json: unknown): RangeValue {
  try {
    return Object(JSON.parse(String(json)))
  } catch {
    return {}
  }
}
