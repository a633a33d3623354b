import {expect, test} from 'vitest'
import {buildShareLink} from './buildShareLink'

const PAGE = 'https://shop.example'

test("links to the product in the user's language and country", () => {
  const link = buildShareLink(PAGE, {productId: 123, language: 'en', countryCode: 'DE'})
  expect(link).toBe(`${PAGE}?productId=123&language=en&regionCode=DE`)
})

test('links to the default language and China if the language and the country are unknown', () => {
  expect(buildShareLink(PAGE, {productId: 123, language: ''})).toBe(
    `${PAGE}?productId=123&language=default&regionCode=CN`,
  )
})
