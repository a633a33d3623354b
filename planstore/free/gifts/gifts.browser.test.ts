import {
  button,
  byId,
  getOverlayRoot,
  getRequests,
  holdRequests,
  press,
  waitForText,
} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator, Page} from 'playwright-core'
import {expect, test} from 'vitest'

const USE = 'GiftCard_pupup_ok_b79a8b'
const OK = 'GiftCard_ok_7aa884'
const CODE = 'Enter the code'
const consume = 'vas.pointcard.NewCardConsume'
const status = 'vas.protect.DeviceStrategyListNeutral'

async function redeem(phonePage: Awaited<ReturnType<typeof openPhone>>, number: string, deviceId?: string) {
  const {page, root} = phonePage
  await page.evaluate(ext => void phone.open('protect-rn', 'vipStrategyIndex', ext), {
    routeName: 'vipStrategyGift',
    ...(deviceId && {deviceId, channelId: '0', productId: 'p-camera'}),
  })
  const screen = await root('vipStrategyIndex')
  await screen.getByPlaceholder(CODE).fill(number)
  await press(byId(screen, OK))
  return screen
}

test('redeems a gift card only once', async () => {
  const opened = await openPhone('?')
  const {page, expectNoErrors} = opened
  const screen = await redeem(opened, 'gift-0001', 'c25')
  await waitForText(getOverlayRoot(page), 'Monthly plan')
  await byId(getOverlayRoot(page), USE).dblclick()
  await screen.getByPlaceholder(CODE).waitFor({state: 'detached'})
  await waitForText(screen, 'Monthly plan')
  expect(await getRequests(page, consume)).toHaveLength(1)
  await expectNoErrors()

  await page.evaluate(() => {
    for (const {key} of phone.containers()) phone.close(key)
  })
  await redeem(opened, 'GIFT0001', 'c25')
  await waitForText(getOverlayRoot(page), 'This gift card is already linked to your account.')
})

test('finds the new plan on the camera if the response to redeeming a card was lost', async () => {
  const opened = await openPhone('?')
  const {page} = opened
  const screen = await redeem(opened, 'GIFT0001', 'c25')
  await page.route(
    url => url.pathname.endsWith(consume),
    async route => {
      await route.fetch()
      await route.abort()
    },
  )
  await press(byId(getOverlayRoot(page), USE))
  await screen.getByPlaceholder(CODE).waitFor({state: 'detached'})
  await waitForText(screen, 'Monthly plan')
})

test("rejects a point card that doesn't cover all lenses of the camera", async () => {
  const opened = await openPhone('?')
  await redeem(opened, 'POINT0002', 'c5')
  await waitForText(getOverlayRoot(opened.page), 'This card does not cover all lenses of this camera.')
})

test("doesn't redeem a card for a camera with unlimited mobile data, even if a status request failed", async () => {
  const opened = await openPhone('?')
  const {page} = opened
  await page.evaluate(status => phone.cloud({next: {method: status, lost: true}}), status)
  await redeem(opened, 'GIFT0001', 'c30')
  await press(byId(getOverlayRoot(page), USE))
  await press(byId(getOverlayRoot(page), 'vipStrategy_UnlimitedFlowModal_b394e9'))
  expect(await getRequests(page, consume)).toEqual([])
})

test("doesn't redeem a card if the user closes the popup while the camera's status is being fetched", async () => {
  const opened = await openPhone('?')
  const {page} = opened
  await page.evaluate(status => phone.cloud({next: {method: status, lost: true}}), status)
  await redeem(opened, 'GIFT0001', 'c25')
  const use = byId(getOverlayRoot(page), USE)
  await use.waitFor()
  const release = await holdRequests(page, status)
  await Promise.all([page.waitForRequest(request => request.url().endsWith(status)), press(use)])
  // The button itself must show that it is busy, as the popup covers the screen's loading indicator.
  await button(getOverlayRoot(page), 'Activate').and(getOverlayRoot(page).locator('[aria-busy=true]')).waitFor()
  await page.evaluate(() => phone.back())
  await use.waitFor({state: 'detached'})
  release()
  await getOverlayRoot(page).getByRole('progressbar').waitFor({state: 'detached'})
  expect(await getRequests(page, consume)).toEqual([])
})

test('lets the user check a card again right after going back during a check', async () => {
  const {page, root} = await openPhone('?')
  await page.evaluate(ext => void phone.open('protect-rn', 'vipStrategyServiceDetail', ext), {
    deviceId: 'c24',
    channelId: '0',
    productId: 'p-camera',
  })
  const camera = await root('vipStrategyServiceDetail')
  const field = camera.getByPlaceholder(CODE)
  const read = 'vas.pointcard.NewCardInfoGet'
  await holdRequests(page, read)
  for (const count of [1, 2]) {
    await press(byId(camera, 'vipStrategyServiceDetail_skipexchange_4b1370'))
    await field.fill('GIFT0001')
    await press(byId(camera, OK))
    await expect.poll(() => getRequests(page, read)).toHaveLength(count)
    await page.evaluate(() => phone.back())
    await field.waitFor({state: 'detached'})
  }
})

test('leaves the gift card screen for the camera selection if no camera is given', async () => {
  const opened = await openPhone('?')
  const screen = await redeem(opened, 'GIFT0001')
  await press(byId(getOverlayRoot(opened.page), USE))
  await screen.getByPlaceholder(CODE).waitFor({state: 'detached'})
})

const tapMessage = (page: Page) =>
  page.evaluate(() => void phone.open('protect-rn', 'vipStrategyGiftStrategy', {strategyId: 545}))

async function activate(screen: Locator) {
  await press(byId(screen, 'vipStrategyGiftStrategy_activate_8f388a'))
  await waitForText(screen, /Link Cameras/)
  await press(byId(screen, 'vipStrategySelectDevice_device_857b98').first())
  await press(byId(screen, 'vipStrategySelectDevice_ok_5378e5'))
}

test('activates a gifted plan even if first opened offline, and then opens the plan itself', async () => {
  const {page, root} = await openPhone('?')
  await page.evaluate(() => phone.set({network: 'none'}))
  await tapMessage(page)
  const screen = await root('vipStrategyGiftStrategy')
  const refresh = screen.getByText('Refresh')
  await refresh.waitFor()
  await page.evaluate(() => phone.set({network: 'WiFi'}))
  await press(refresh)
  await waitForText(screen, 'Memory card downloads')
  await activate(screen)
  // Going back while this message is visible closes the container instead of returning to the gift.
  await waitForText(getOverlayRoot(page), 'Activated')
  await page.evaluate(() => phone.back())
  await expect.poll(() => page.evaluate(() => phone.containers().length)).toBe(0)

  await tapMessage(page)
  await waitForText(await root('vipStrategyGiftStrategy'), 'Manage Cameras')
})

test('a gift screen that was already open also shows the plan once it is activated', async () => {
  const {page, root} = await openPhone('?')
  await tapMessage(page)
  const below = await root('vipStrategyGiftStrategy')
  await waitForText(below, 'Memory card downloads')
  await tapMessage(page)
  await activate(await root('vipStrategyGiftStrategy'))
  await waitForText(below, 'Manage Cameras')
})
