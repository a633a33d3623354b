import {edition} from '@app/runtime/edition/edition'
import {expect, test} from 'vitest'

test('a release without recommendations hides them in an OEM app only', async () => {
  edition.config.smart_scenes_recommended = 'N'
  const {showsRecommended} = await import('./homeTab')
  edition.isOEM = 'true'
  expect(showsRecommended()).toBe(false)
  edition.isOEM = 'false'
  expect(showsRecommended()).toBe(true)
})
