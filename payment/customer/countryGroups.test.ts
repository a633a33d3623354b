import {expect, test} from 'vitest'
import {findCountry, groupCountries, loadCountryGroups, toCountrySections} from './countryGroups'

test.each([
  ['pt_BR', 'Alemanha'],
  ['es-MX', 'Alemania'],
  ['fr', 'Germany'],
])('loads the country names for the locale %s', async (language, germany) => {
  const groups = await loadCountryGroups(language)
  expect(findCountry(groups, 'DE')?.Name).toBe(germany)
})

test('groups countries by first letter, or under "Others" if it is not A to Z', () => {
  const aland = {Name: 'Åland', ISO_code: 'AX'}
  const oman = {Name: 'Oman', ISO_code: 'OM'}
  const palau = {Name: 'Palau', ISO_code: 'PW'}
  const peru = {Name: 'Peru', ISO_code: 'PE'}
  const groups = groupCountries([aland, peru, oman, palau])
  expect(toCountrySections(groups)).toEqual([
    {title: 'O', data: [oman]},
    {title: 'Others', data: [aland]},
    {title: 'P', data: [palau, peru]},
  ])
})
