import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {setEdition} from '@app/workbench/test/setEdition'
import {beforeAll, expect, test} from 'vitest'
import {getImageLabel, getSceneImageNames} from './getSceneImageNames'

const IMAGE_COUNT = 29
/** Label of an image without its own. */
const fallbackLabel = 'Icon'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

test.each(['mainland', 'oversea'] as const)('gives images distinct accessibility labels in the %s edition', region => {
  setEdition({region})
  const labels = new Set(getSceneImageNames().map(getImageLabel))
  expect(labels.size).toBe(IMAGE_COUNT)
  expect(labels).not.toContain(fallbackLabel)
})
