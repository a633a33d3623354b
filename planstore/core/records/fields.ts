import {recordOf} from '@app/runtime/errors/recordOf'
import {string2bool} from '../devices'

export const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value))
export const flag = (value: unknown): boolean => string2bool(value) ?? false
export const number = (value: unknown): number | undefined => {
  const read = value === '' || value === null ? Number.NaN : Number(value)
  return Number.isFinite(read) ? read : undefined
}

/** The records in a list of the server's; what is no list has none. */
export const records = (list: unknown): Record<string, unknown>[] =>
  Array.isArray(list) ? list.map(recordOf).filter(record => record !== undefined) : []

export const texts = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter(entry => typeof entry === 'string') : []
