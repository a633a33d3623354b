import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'

/** Billing address. Unknown fields are empty. */
export interface TaxAddress {
  streetAddress: string
  city: string
  region: string
  postalCode: string
  /** Code of one of the `taxCountries`. */
  country: string
}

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
  const {streetAddress, city, region, postalCode, country} = toRecord(raw) ?? {}
  return {
    streetAddress: parseString(streetAddress),
    city: parseString(city),
    region: parseString(region),
    postalCode: parseString(postalCode),
    country: parseString(country),
  }
}

export function isAddressComplete(address: TaxAddress): boolean {
  if (address.country === OTHER_COUNTRY) return true
  return Object.values(address).every(part => part.trim())
}
