import {expect, test} from 'vitest'
import {sceneTables} from './tables'

const languages = await Promise.all(
  Object.entries(sceneTables).map(async ([language, load]) => [language, (await load()).translation ?? {}] as const),
)

test.each(languages)('%s has a different text for each kind of weather', (_language, texts) => {
  const kinds = ['clear_sky', 'broken_clouds', 'rain', 'snow', 'mist'].map(kind => texts[`homepage_weather_${kind}`])
  expect(new Set([...kinds, texts.sweeper_store_dustBag]).size).toBe(6)
  // Screens also show this text without a value, as a label, so the placeholder must come last.
  expect(texts.me_siri_shortcuts_voice_phrase).toMatch(/\}\}$/)
})
