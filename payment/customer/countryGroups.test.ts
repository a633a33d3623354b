import {expect, test} from 'vitest'
import {findCountry, groupCountries, loadCountryGroups, toCountrySections} from './countryGroups'

test.each([
  ['in Portuguese', {language: 'pt_BR', germany: 'Alemanha'}],
  ['in Spanish', {language: 'es-MX', germany: 'Alemania'}],
  ['in English for any other language', {language: 'fr', germany: 'Germany'}],
])('loads the country names %s', async (_case, {language, germany}) => {
  const groups = await loadCountryGroups(language)
  expect(findCountry(groups, 'DE')?.Name).toBe(germany)
})

test('groups countries by first letter, or under "Others" if it is not A to Z', () => {
  const aland = {Name: 'Åland', ISO_code: 'AX'}
  const oman = {Name: 'Oman', ISO_code: 'OM'}
  const palau = {Name: 'Palau', ISO_code: 'PW'}
  const peru = {Name: 'Peru', ISO_code: 'PE'}
  const groups = groupCountries([aland, peru, oman, palau])
  // The sections are sorted by title, so "Others" comes between O and P.
  expect(toCountrySections(groups)).toEqual([
    {title: 'O', data: [oman]},
    {title: 'Others', data: [aland]},
    {title: 'P', data: [palau, peru]},
  ])
})
