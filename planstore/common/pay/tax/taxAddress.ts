import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'

const emptyAddress = {streetAddress: '', city: '', region: '', postalCode: '', country: ''}
export type TaxAddress = typeof emptyAddress

/** Stands for all other countries, where no tax is due and the rest of the address is optional. */
export const OTHER_COUNTRY = 'other'

/** Countries to choose from. Their names are always in English, like those of the regions. */
export const taxCountries = [
  {label: 'United States', value: 'US'},
  {label: 'Canada', value: 'CA'},
  {label: 'Other', value: OTHER_COUNTRY},
]
export const countryName = (code: string): string => taxCountries.find(({value}) => value === code)?.label ?? ''

export function parseTaxAddress(raw?: unknown): TaxAddress {
  const given = toRecord(raw) ?? {}
  const fields = Object.keys(emptyAddress) as (keyof TaxAddress)[]
  return Object.fromEntries(fields.map(name => [name, parseString(given[name])])) as TaxAddress
}

export const isAddressComplete = (address: TaxAddress): boolean =>
  address.country === OTHER_COUNTRY || Object.values(address).every(part => part.trim())
