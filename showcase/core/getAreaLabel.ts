const countries: Record<string, string> = {
  855: 'Cambodia',
  84: 'Việt Nam',
  966: 'المملكة العربية السعودية',
  66: 'ราชอาณาจักรไทย',
}

/** A country's own name by its calling code, for the few that are listed so. */
export const getAreaLabel = (code: string): string => (Object.hasOwn(countries, code) ? (countries[code] ?? '') : '')
