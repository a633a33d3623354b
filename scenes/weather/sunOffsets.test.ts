import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {describe, expect, test} from 'vitest'
import {formatSunOffset, SunEvent, sunOffsets} from './sunOffsets'

async function getSunriseLabels(language: string): Promise<string[]> {
  await initI18n({tables: sceneTables}, language)
  return sunOffsets.map(offset => formatSunOffset(SunEvent.Sunrise, offset))
}

describe.each(Object.keys(sceneTables))('sunrise offsets in %s', language => {
  test('have labels without stray parentheses or spaces', async () => {
    const strayCharacters = /[()（）]| {2}|^ | $/
    const labels = await getSunriseLabels(language)
    expect(labels.filter(label => !label || strayCharacters.test(label))).toEqual([])
  })

  test('have different labels', async () => {
    const labels = await getSunriseLabels(language)
    expect(new Set(labels).size).toBe(sunOffsets.length)
  })
})
