import {expect, test} from 'vitest'
import {sceneTables} from './tables'

const languages = await Promise.all(
  Object.entries(sceneTables).map(async ([language, load]) => [language, (await load()).translation ?? {}] as const),
)

test.each(languages)('%s tells the kinds of weather apart', (_language, texts) => {
  const kinds = ['clear_sky', 'broken_clouds', 'rain', 'snow', 'mist'].map(kind => texts[`homepage_weather_${kind}`])
  expect(new Set([...kinds, texts.sweeper_store_dustBag]).size).toBe(6)
  // A label stands without its value too.
  expect(texts.me_siri_shortcuts_voice_phrase).toMatch(/\}\}$/)
})
