import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test, vi} from 'vitest'
import {fullGradeName} from './fullGradeName'

vi.mock('../settings/editionSwitches', async original => ({...(await original<object>()), isOEM: true}))

test("puts the default service name before a grade if another brand's app has no name for its service", async () => {
  await initI18n({tables: planStoreTables}, 'en-US')
  const defaultServiceName = 'virove dero'
  expect(fullGradeName('plus')).toBe(`${defaultServiceName} Plus`)
})
