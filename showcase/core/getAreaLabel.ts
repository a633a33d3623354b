const countries: Record<string, string> = {
  855: 'Cambodia',
  84: 'Việt Nam',
  966: 'المملكة العربية السعودية',
  66: 'ราชอาณาจักรไทย',
}

/** Returns a country's native name by its calling code, or an empty string if it isn't listed here. */
export const getAreaLabel = (code: string): string => (Object.hasOwn(countries, code) ? (countries[code] ?? '') : '')
