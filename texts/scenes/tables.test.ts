/*
 * Checks each language of the scene tables for distinct weather texts and a voice phrase in last
 * place.
 */
import {expect, test} from 'vitest'
import {loadTexts} from '../loadTexts'
import {sceneTables} from './tables'

const languages = Object.keys(sceneTables)

test.each(languages)('%s has a different text for each kind of weather', async language => {
  const texts = await loadTexts(sceneTables, language)
  const kinds = [
    texts.homepage_weather_clear_sky,
    texts.homepage_weather_broken_clouds,
    texts.homepage_weather_rain,
    texts.homepage_weather_snow,
    texts.homepage_weather_mist,
    // The text for dust in the air.
    texts.sweeper_store_dustBag,
  ]
  // A Set drops equal texts, so two kinds that share a wording leave 5 entries instead of 6.
  expect(new Set(kinds).size).toBe(kinds.length)
})

test.each(languages)(
  '%s has the phrase at the end of "Voice Phrase: …", so that the words before it can be a label of their own',
  async language => {
    const texts = await loadTexts(sceneTables, language)
    // The text must end with a placeholder's closing braces; even a full stop after them fails.
    expect(texts.me_siri_shortcuts_voice_phrase).toMatch(/\}\}$/)
  },
)
