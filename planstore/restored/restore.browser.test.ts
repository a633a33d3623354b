import {above, addressOf, button, byId, choose, press, says, text} from '@app/workbench/test/journey'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test.each([
  ['Restore', 'Purchases restored'],
  ['Refuse, by the cloud', 'Operation failed'],
  ['Refuse, by the store', 'Operation failed'],
  ['Find nothing', 'Nothing to Restore'],
])('reports the result of "%s" and blocks another restore for two minutes', async (answer, told) => {
  const {page, root} = await openPhone(addressOf('protect-rn/vipStrategyIndex', {routeName: 'AppleRestore'}))
  const shop = await root('vipStrategyIndex')
  await says(shop, 'robin@example.com')
  const restore = byId(shop, 'Vas_AppleRestore_i7ghjh')
  await press(restore)
  await choose(page, answer)
  await says(above(page), told)
  if (answer === 'Find nothing') await press(text(above(page), 'OK'))
  await press(restore)
  await says(above(page), 'Please wait 2 minutes')
  expect(await button(page, answer).count()).toBe(0)
})
