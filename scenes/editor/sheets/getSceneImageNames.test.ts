import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {setEdition} from '@app/workbench/test/setEdition'
import {beforeAll, expect, test} from 'vitest'
import {getImageLabel, getSceneImageNames} from './getSceneImageNames'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

test.each(['mainland', 'oversea'] as const)('gives images distinct accessibility labels in the %s edition', region => {
  setEdition({region})
  const names = getSceneImageNames().map(getImageLabel)
  expect(new Set(names).size).toBe(29)
  expect(names).not.toContain('Icon')
})
