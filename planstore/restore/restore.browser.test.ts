import {
  buildPageQuery,
  button,
  byId,
  getOverlayRoot,
  press,
  pressHostButton,
  text,
  waitForText,
} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test.each([
  ['Restore', 'Purchases restored'],
  ['Fail on server', 'Operation failed'],
  ['Fail in App Store', 'Operation failed'],
  ['Find no purchases', 'Nothing to Restore'],
])('reports the result of "%s" and blocks another restore for two minutes', async (answer, told) => {
  const {page, root} = await openPhone(buildPageQuery('protect-rn/vipStrategyIndex', {routeName: 'AppleRestore'}))
  const shop = await root('vipStrategyIndex')
  await waitForText(shop, 'robin@example.com')
  const restore = byId(shop, 'Vas_AppleRestore_i7ghjh')
  await press(restore)
  await pressHostButton(page, answer)
  await waitForText(getOverlayRoot(page), told)
  if (answer === 'Find no purchases') await press(text(getOverlayRoot(page), 'OK'))
  await press(restore)
  await waitForText(getOverlayRoot(page), 'Please wait 2 minutes')
  expect(await button(page, answer).count()).toBe(0)
})
