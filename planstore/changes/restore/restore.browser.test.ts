import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

test('purchases are restored, one time in two minutes, and the user learns what came of it', async () => {
  const {page, root} = await openPhone('')
  const answers = [
    ['Restore', 'Purchases restored'],
    ['Refuse, by the cloud', 'Operation failed'],
    ['Refuse, by the store', 'Operation failed'],
    ['Find nothing', 'Nothing to Restore'],
  ] as const
  for (const [answer, told] of answers) {
    await page.evaluate(() => phone.open('protect-rn', 'vipStrategyIndex', {routeName: 'AppleRestore'}))
    const shop = await root('vipStrategyIndex')
    await shop.getByText('robin@example.com').first().waitFor()
    const restore = shop.locator('[id="Vas_AppleRestore_i7ghjh"]')
    await restore.click()
    await page.getByRole('button', {name: answer, exact: true}).click()
    const body = page.frameLocator('iframe').last().locator('body')
    await body.getByText(told).first().waitFor()
    if (answer === 'Find nothing') await body.getByText('OK', {exact: true}).click()
    // Buttons take one press in a moment.
    const pressAgain = async () => {
      await restore.click()
      return body.getByText('Please wait 2 minutes').count()
    }
    await expect.poll(pressAgain).toBeGreaterThan(0)
    expect(await page.getByRole('button', {name: answer, exact: true}).count()).toBe(0)
    await page.evaluate(() => phone.back())
  }
})
