import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

const openCards = async (cardNo: string) => {
  const opened = await openPhone(
    `?open=protect-rn/vipStrategyIndex&ext=${encodeURIComponent('{"routeName":"vipStrategyGift"}')}`,
  )
  await opened.root('vipStrategyIndex')
  const screen = opened.page.frameLocator('iframe').last()
  const press = (id: string) => screen.locator(`[id="${id}"]`).last().click()
  await screen.getByRole('textbox').fill(cardNo)
  await press('GiftCard_ok_7aa884')
  return {...opened, screen, press}
}

test('a card that was read without a camera is used for those that the user ticks', async () => {
  const {page, screen, press, expectNoErrors} = await openCards('CARD0031')
  await press('GiftCard_pupup_ok_b79a8b')
  await screen.getByRole('checkbox', {name: /Camera 5/}).click()
  await screen.getByRole('checkbox', {name: 'Camera 7'}).click()
  await screen.getByText('The selected cameras have more lenses than this card covers.').waitFor()
  await screen.getByText('OK', {exact: true}).last().click()
  await press('GiftCard_selectDevice_ok_b79a8b')
  await screen
    .getByText(/success/i)
    .first()
    .waitFor()
  const used = await page.evaluate(() => phone.requests.filter(({method}) => method === 'vas.pointcard.NewCardConsume'))
  expect(used).toHaveLength(1)
  await expectNoErrors()
})

test('a card for an offer takes no camera with more lenses than that covers', async () => {
  const {screen, press} = await openCards('GOODS0032')
  await press('GiftCard_pupup_ok_b79a8b')
  await screen.getByRole('checkbox', {name: /Camera 5/}).click()
  await screen.getByText('The selected cameras have more lenses than this card covers.').waitFor()
})

test('who pays in the App Store abroad can be offered the other ways to pay', async () => {
  const ext = encodeURIComponent('{"enter_from":"messagePushForAnroidPay"}')
  const {root, expectNoErrors} = await openPhone(`?open=protect-rn/vipStrategyIndex&country=DE&ext=${ext}`)
  await (await root('vipStrategyIndex')).getByText('Select Cameras').waitFor()
  await expectNoErrors()
})
