import {button, press, pressText, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test('adds a temperature condition for a place picked on the map, and reopens it with the same values', async () => {
  const phone = await openPhone()
  const scenes = await phone.open('scenes', 'ConditionSettings')
  await pressText(scenes, 'Weather Changes')
  await pressText(scenes, 'Temperature')
  await scenes.getByRole('radio', {name: 'Above the set point'}).click()

  // Drag the marker a little to the right.
  const marker = scenes.getByRole('slider')
  const {x, y, width, height} = (await marker.boundingBox()) ?? expect.fail('The slider is not in view')
  const middle = {x: x + width / 2, y: y + height / 2}
  const {mouse} = phone.page
  await mouse.move(middle.x, middle.y)
  await mouse.down()
  await mouse.move(middle.x + 20, middle.y, {steps: 4})
  await mouse.up()
  const value = await marker.getAttribute('aria-valuenow')
  const preset = 25
  expect(Number(value)).toBeGreaterThan(preset)

  await press(button(scenes, /^Location/))
  await phone.choose('3 Harbor Road')
  await waitForText(scenes, '3 Harbor Road')
  await press(button(scenes, 'OK'))

  // Reopen the condition from the new automation that has opened.
  await pressText(scenes, `>${value}°C`)
  await scenes.getByRole('radio', {name: 'Above the set point', checked: true}).waitFor()
  expect(await marker.getAttribute('aria-valuenow')).toBe(value)
  await button(scenes, 'Location 3 Harbor Road').waitFor()
  await phone.expectNoErrors()
})
