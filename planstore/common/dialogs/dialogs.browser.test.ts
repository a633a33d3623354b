import {buildPageQuery, button, getOverlayRoot} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test('stacks the buttons of a dialog on a small phone instead of breaking a word', async () => {
  const payment = {payOrderNo: '9001', payAppId: '2', result: 'fail'}
  const {page} = await openPhone(buildPageQuery('protect-rn/vipStrategyPayResult', payment, '&language=bg-BG'))
  await page.setViewportSize({width: 320, height: 568})
  const topOf = async (name: string) => (await button(getOverlayRoot(page), name).boundingBox())?.y ?? 0
  await expect.poll(async () => (await topOf('Отказ')) > (await topOf('Разрешаване'))).toBe(true)
})
