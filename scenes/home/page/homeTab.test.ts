import {edition} from '@app/runtime/edition/edition'
import {expect, test} from 'vitest'

test('hides recommended scenes only in an OEM app that turns them off', async () => {
  edition.config.smart_scenes_recommended = 'N'
  const {shouldShowRecommended} = await import('./homeTab')
  edition.isOEM = 'true'
  expect(shouldShowRecommended()).toBe(false)
  edition.isOEM = 'false'
  expect(shouldShowRecommended()).toBe(true)
})
