import {tryParseJson} from '@app/runtime/utils/json'
import type {SliderRule} from '../../core/types'

interface RangeValue {
  min?: number | string
  max?: number | string
  value?: number | string
  rule?: SliderRule
}

/** Parses a range or threshold that is stored as a JSON string. Returns an empty object if the string is invalid. */
export const parseRangeValue = (json: unknown): RangeValue => tryParseJson<RangeValue>(String(json))
