import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {test} from 'vitest'

declare const phone: PhoneHandle

const SERVICE = 'vipStrategyServiceDetail'
const text = (page: Locator, words: string | RegExp) => page.getByText(words, {exact: true})
const camera = (deviceId: string, enter_from: string) => ({deviceId, channelId: '0', productId: '', enter_from})
const pageOf = (deviceId: string, enter_from: string, settings = '') =>
  `?open=protect-rn/${SERVICE}${settings}&ext=${JSON.stringify(camera(deviceId, enter_from))}`

test('the home list leads each camera to the page that it needs', async () => {
  const {page, root} = await openPhone(pageOf('d1', 'home_device_status_icon', '&appStore=0'))
  await text(await root(SERVICE), 'In Use').waitFor()
  await page.evaluate(([component, ext]) => phone.open('protect-rn', component, ext), [
    SERVICE,
    camera('c1', 'home_device_status_icon'),
  ] as const)
  await (await root(SERVICE)).getByText('Total:').waitFor()
})

test('a plan of the App Store is changed there, and the plan that comes of it opens', async () => {
  const {page, root} = await openPhone(pageOf('c10', 'AIInsight_AIScreening'))
  const introduction = await root(SERVICE)
  await text(introduction, 'Continue').click()
  await introduction.page().frames().at(-1)?.getByText('Manage Plan', {exact: true}).click()
  await page.getByText('Change 9003 to Plus').click()
  const frame = page.frames().at(-1)
  await frame?.getByText('Yes', {exact: true}).click()
  await frame?.getByText('Manage Cameras', {exact: true}).waitFor()
  await frame?.getByText('Plus', {exact: true}).first().waitFor()
})
