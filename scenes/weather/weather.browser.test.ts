import {button, press, pressHostButton, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test('adds a temperature condition for a place picked on the map, and reopens it with the same values', async () => {
  const {page, front, expectNoErrors} = await openPhone('?open=ZadudidarazUrede/ConditionSettings')
  const scenes = await front()
  await press(scenes.getByText('Weather Changes'))
  await press(scenes.getByText('Temperature'))
  await scenes.getByRole('radio', {name: 'Above the set point'}).click()
  const marker = scenes.getByRole('slider')
  const {x, y} = (await marker.boundingBox()) ?? expect.fail('The slider is not in view')
  await page.mouse.move(x + 20, y + 20)
  await page.mouse.down()
  await page.mouse.move(x + 40, y + 20, {steps: 4})
  await page.mouse.up()
  const value = await marker.getAttribute('aria-valuenow')
  expect(Number(value)).toBeGreaterThan(25)
  await press(button(scenes, /^Location/))
  await pressHostButton(page, '3 Harbor Road')
  await waitForText(scenes, '3 Harbor Road')
  await press(button(scenes, 'OK'))

  await scenes.getByText(`>${value}°C`).click()
  await scenes.getByRole('radio', {name: 'Above the set point', checked: true}).waitFor()
  expect(await marker.getAttribute('aria-valuenow')).toBe(value)
  await button(scenes, 'Location 3 Harbor Road').waitFor()
  await expectNoErrors()
})
