import {edition} from '@app/runtime/edition/edition'
import {expect, test} from 'vitest'

test('hides recommended scenes only in an OEM app that turns them off', async () => {
  edition.config.smart_scenes_recommended = 'N'
  const {showsRecommended} = await import('./homeTab')
  edition.isOEM = 'true'
  expect(showsRecommended()).toBe(false)
  edition.isOEM = 'false'
  expect(showsRecommended()).toBe(true)
})
