import {button, press, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

/** Starts to restore purchases, and presses a button on the App Store's page. */
async function restorePurchases(appStoreButton: string) {
  const phone = await openPhone()
  const screen = await phone.open('planstore', 'vipStrategyIndex', {routeName: 'AppleRestore'})
  // The screen names the user whose purchases it restores.
  await waitForText(screen, 'robin@example.com')
  await press(button(screen, 'Restore Purchases'))
  await phone.choose(appStoreButton)
  return {phone, screen}
}

async function expectRestoreToBeBlocked(phone: BrowserPhone, screen: Locator) {
  await press(button(screen, 'Restore Purchases'))
  await waitForText(screen, 'Please wait 2 minutes')
  expect(await phone.containers(), 'Only the store is open, not the App Store').toHaveLength(1)
}

test.each([
  ['Restore', 'Purchases restored'],
  ['Fail on server', 'Operation failed'],
  ['Fail in App Store', 'Operation failed'],
])('reports the result of "%s" and blocks another restore for two minutes', async (appStoreButton, message) => {
  const {phone, screen} = await restorePurchases(appStoreButton)
  await waitForText(screen, message)
  await expectRestoreToBeBlocked(phone, screen)
})

test('says that there are no purchases and blocks another restore for two minutes', async () => {
  const {phone, screen} = await restorePurchases('Find no purchases')
  await waitForText(screen, 'Nothing to Restore')
  await press(button(screen, 'OK'))
  await expectRestoreToBeBlocked(phone, screen)
})
