import type {SliderRule} from '../../core/types'

interface RangeValue {
  min?: number | string
  max?: number | string
  value?: number | string
  rule?: SliderRule
}

/** A range or threshold, which is stored as JSON text. One that can't be read is empty. */
export function readValue(json: unknown): RangeValue {
  try {
    return Object(JSON.parse(String(json)))
  } catch {
    return {}
  }
}
