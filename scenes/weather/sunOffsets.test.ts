import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {expect, test} from 'vitest'
import {formatSunOffset, SunEvent, sunOffsets} from './sunOffsets'

test.each(Object.keys(sceneTables))('%s: sunrise offsets contain no stray parentheses or spaces', async language => {
  await initI18n({tables: sceneTables}, language)
  const labels = sunOffsets.map(offset => formatSunOffset(SunEvent.Sunrise, offset))
  expect(labels.filter(label => !label || /[()（）]| {2}|^ | $/.test(label))).toEqual([])
  expect(new Set(labels).size).toBe(sunOffsets.length)
})
