import {button, press, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test('creates a recommended automation and shows it with a badge in the scene list', async () => {
  const phone = await openPhone()
  const home = await phone.open('scenes', 'Home', {})
  await press(home.getByText('Door Sensor Recording'))
  const template = await phone.screen('AutoDetailPage')
  const confirm = button(template, 'OK')
  await template.getByRole('radio', {name: 'Back door sensor'}).click()
  expect(await confirm.isDisabled()).toBe(true)
  await template.getByRole('checkbox', {name: 'Front door camera'}).click()
  await waitForText(template, '1 selected')
  await press(confirm)
  await waitForText(template, 'Scene enabled')

  // The template closes by itself, and the home screen shows the user's scenes.
  await home.getByRole('tab', {name: 'My Scenes', selected: true}).waitFor()
  await home.getByRole('switch', {name: 'Door Sensor Recording'}).waitFor()
  await home.locator('img[src*="message_activity_label_new"]').waitFor({state: 'attached'})
  await phone.expectNoErrors()
})
