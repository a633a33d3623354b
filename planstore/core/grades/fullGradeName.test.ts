import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test, vi} from 'vitest'
import {fullGradeName} from './fullGradeName'

vi.mock('../settings/editionSwitches', async original => ({...(await original<object>()), isOEM: true}))

test("another maker's app names the service before a grade, also where it has no name of its own for it", async () => {
  await initI18n({tables: planStoreTables}, 'en-US')
  expect(fullGradeName('plus')).toBe('virove dero Plus')
})
