import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {button, press, text, waitForText, waitForThrottle} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

const OPEN_WEB_PAGE = 'common/webview'
const FETCH_CARD_PAGE_URL = 'common.service.GlobalConfigGet'
const FETCH_PAYMENT = 'strategy.order.GetPayInfoByStrategyId'

/** Opens the payment information of a plan that was paid for with a card. */
const openRenewal = (phone: BrowserPhone) =>
  phone.open('planstore', 'vipStrategyRenewInfo', {strategyId: samplePlans.paidByCard.id})

test('fetches the payment information again after the user has changed the card on a web page', async () => {
  const phone = await openPhone()
  const renewal = await openRenewal(phone)
  await text(renewal, samplePlans.paidByCard.orderNo).waitFor()
  await press(button(renewal, 'Change My Card'))
  await expect.poll(() => phone.calls(OPEN_WEB_PAGE)).toHaveLength(1)
  const fetchCount = (await phone.requests(FETCH_PAYMENT)).length
  await phone.close()
  await expect.poll(async () => (await phone.requests(FETCH_PAYMENT)).length).toBeGreaterThan(fetchCount)
  await phone.expectNoErrors()
})

test("says that the card can't be changed if the server sends no URL for it", async () => {
  const phone = await openPhone()
  await phone.cloud({answers: {[FETCH_CARD_PAGE_URL]: {}}})
  const renewal = await openRenewal(phone)
  await press(button(renewal, 'Change My Card'))
  await waitForText(renewal, 'Operation failed. Please try again.')
})

test("blocks the button while the card page's URL is being fetched", async () => {
  const phone = await openPhone()
  const renewal = await openRenewal(phone)
  await phone.holdRequests(FETCH_CARD_PAGE_URL)
  const changeCard = button(renewal, 'Change My Card')
  await press(changeCard)
  await renewal.getByRole('progressbar').waitFor()
  await expect(changeCard.click({trial: true, timeout: 500})).rejects.toThrow('Timeout')
})

test('opens the card page only once if the user keeps tapping until the host has opened it', async () => {
  const phone = await openPhone()
  const renewal = await openRenewal(phone)
  const releaseUrl = await phone.holdRequests(FETCH_CARD_PAGE_URL)
  await phone.breakHost({[OPEN_WEB_PAGE]: {delayMs: 300}})
  const changeCard = button(renewal, 'Change My Card')
  await press(changeCard)
  // The button ignores taps shortly after the last one. Wait until only the loading indicator can block them.
  await changeCard.evaluate(waitForThrottle)
  releaseUrl()
  async function tapAndGetContainers() {
    // `force` also taps a button that the loading indicator covers.
    await changeCard.click({force: true})
    return phone.containers()
  }
  // Keep tapping until the web page has opened in a second container.
  await expect.poll(tapAndGetContainers).toHaveLength(2)
  expect(await phone.calls(OPEN_WEB_PAGE)).toHaveLength(1)
})

test("doesn't open the card page if the user leaves while its URL is being fetched", async () => {
  const phone = await openPhone()
  await phone.open('planstore', 'vipStrategyIndex')
  const releaseUrl = await phone.holdRequests(FETCH_CARD_PAGE_URL)
  const renewal = await openRenewal(phone)
  await press(button(renewal, 'Change My Card'))
  await press(button(renewal, 'Back'))
  await expect.poll(phone.containers).toMatchObject([{component: 'vipStrategyIndex'}])
  releaseUrl()
  await expect.poll(() => phone.requests(FETCH_CARD_PAGE_URL)).toMatchObject([{status: 200}])
  expect(await phone.calls(OPEN_WEB_PAGE)).toEqual([])

  // The page opens only for this second tap.
  await press(button(await openRenewal(phone), 'Change My Card'))
  await waitForText(phone.page, 'Web page')
  expect(await phone.calls(OPEN_WEB_PAGE)).toHaveLength(1)
})

test('stays usable if the host never answers whether it has opened the card page', async () => {
  const phone = await openPhone()
  const renewal = await openRenewal(phone)
  await phone.breakHost({[OPEN_WEB_PAGE]: 'silent'})
  await press(button(renewal, 'Change My Card'))
  await expect.poll(() => phone.calls(OPEN_WEB_PAGE)).toHaveLength(1)
  await renewal.getByRole('progressbar').waitFor({state: 'detached'})
})
