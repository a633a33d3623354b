import {tryParseJson} from '@app/runtime/utils/json'
import type {SliderRule} from '../../core/types'

interface RangeValue {
  min?: number | string
  max?: number | string
  value?: number | string
  rule?: SliderRule
}

/** A range or threshold, which is stored as JSON text. One that can't be read is empty. */
export const readValue = (json: unknown): RangeValue => tryParseJson<RangeValue>(String(json))
