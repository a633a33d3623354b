import {setEdition} from '@app/workbench/test/setEdition'
import {expect, test} from 'vitest'

test.each<[string, {isOEM: 'true' | 'false'; isShown: boolean}]>([
  ['hides recommended scenes in an OEM app', {isOEM: 'true', isShown: false}],
  ["doesn't hide recommended scenes in the makers' own app", {isOEM: 'false', isShown: true}],
])('the setting "N" %s', async (_case, {isOEM, isShown}) => {
  setEdition({isOEM, config: {smart_scenes_recommended: 'N'}})
  // Import this only now, because the setting "N" is read once, while the module loads. `isOEM` is read on each call.
  const {shouldShowRecommended} = await import('./shouldShowRecommended')
  expect(shouldShowRecommended()).toBe(isShown)
})
