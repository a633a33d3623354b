import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'

const fields = ['countryCodeAlpha2', 'countryCodeAlpha3', 'countryName', 'storefrontIdentifier'] as const

/** Formats the host's App Store details as rows in display order, with a dash for missing values. */
export function storefront(info: unknown): 'notLoaded' | 'empty' | {name: string; value: string}[] {
  const record = recordOf(info)
  if (!record) return 'notLoaded'
  const rows = fields.map(name => ({name, value: text(record[name])}))
  if (rows.every(({value}) => !value.trim())) return 'empty'
  return rows.map(({name, value}) => ({name, value: value.trim() ? value : '-'}))
}
