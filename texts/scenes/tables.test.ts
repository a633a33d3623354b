import {expect, test} from 'vitest'
import english from './en'
import {sceneTables} from './tables'

const marks = (text = '') => text.match(/\{\{\w+\}\}/g) ?? []
const languages = await Promise.all(
  Object.entries(sceneTables).map(async ([language, load]) => [language, (await load()).translation ?? {}] as const),
)

test.each(languages)('%s has every text, and says in it what the screens fill in', (_language, texts) => {
  expect(Object.keys(texts).sort()).toEqual(Object.keys(english).sort())
  for (const [key, text] of Object.entries(english)) {
    expect(texts[key], key).toBeTruthy()
    expect(marks(texts[key]), key).toEqual(marks(text))
  }
  // A label stands without its value too.
  expect(texts.me_siri_shortcuts_voice_phrase).toMatch(/\}\}$/)
})

test.each(languages)('%s tells the kinds of weather apart', (_language, texts) => {
  const kinds = ['clear_sky', 'broken_clouds', 'rain', 'snow', 'mist'].map(kind => texts[`homepage_weather_${kind}`])
  expect(new Set([...kinds, texts.sweeper_store_dustBag]).size).toBe(6)
})
