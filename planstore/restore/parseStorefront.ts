import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'

const fields = ['countryCodeAlpha2', 'countryCodeAlpha3', 'countryName', 'storefrontIdentifier'] as const

/** Formats the host's App Store details as rows in display order, with a dash for missing values. */
export function parseStorefront(info: unknown): 'notLoaded' | 'empty' | {name: string; value: string}[] {
  const record = toRecord(info)
  if (!record) return 'notLoaded'
  const rows = fields.map(name => ({name, value: parseString(record[name])}))
  if (rows.every(({value}) => !value.trim())) return 'empty'
  return rows.map(({name, value}) => ({name, value: value.trim() ? value : '-'}))
}
