export interface Country {
  Name: string
  ISO_code: string
}
/** Countries by section title, which is a capital letter or "Others". */
export type CountryGroups = Record<string, readonly Country[]>

/** Compares strings by character code, not by locale rules. */
function compareByCharCode(a: string, b: string): number {
  if (a < b) return -1
  return a > b ? 1 : 0
}

export function groupCountries(countries: readonly Country[]): CountryGroups {
  const groups: Record<string, Country[]> = {}
  for (const country of [...countries].sort((a, b) => compareByCharCode(a.Name, b.Name))) {
    const letter = country.Name.charAt(0).toUpperCase()
    const title = /^[A-Z]$/.test(letter) ? letter : 'Others'
    groups[title] = [...(groups[title] ?? []), country]
  }
  return groups
}

/**
 * Loads the countries, grouped by first letter. Their names are in English unless the language is Spanish or
 * Portuguese.
 */
export async function loadCountryGroups(language = ''): Promise<CountryGroups> {
  const [languageCode = ''] = language.toLowerCase().split(/[-_]/)
  const {countries} = await importCountries(languageCode)
  return groupCountries(countries)
}

function importCountries(languageCode: string): Promise<{countries: readonly Country[]}> {
  switch (languageCode) {
    case 'es':
      return import('./countries/es')
    case 'pt':
      return import('./countries/pt')
    default:
      return import('./countries/default')
  }
}

export const toCountrySections = (groups: CountryGroups = {}) =>
  Object.entries(groups)
    .sort(([a], [b]) => compareByCharCode(a, b))
    .map(([title, data]) => ({title, data}))

export const findCountry = (groups: CountryGroups, code: unknown): Country | undefined =>
  Object.values(groups)
    .flat()
    .find(({ISO_code}) => ISO_code === code)
