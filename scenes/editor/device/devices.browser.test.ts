import {button, press, pressHostButton, pressText, text} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Frame} from 'playwright-core'
import {expect, test} from 'vitest'

const newAutomation = '?open=ZadudidarazUrede/EditScene&ext={"selectedSceneInfo":{"smartType":"auto"}}'

const confirm = (frame: Frame) => press(button(frame, 'OK').last())

async function addCondition(frame: Frame, device: string) {
  await pressText(frame, 'Add Condition')
  await pressText(frame, 'Someone/Something Detected')
  await pressText(frame, device)
}
async function addAction(frame: Frame, device: string) {
  await pressText(frame, 'Add Action')
  await pressText(frame, 'Device Action')
  await pressText(frame, device)
}
const sliderTexts = (frame: Frame) =>
  frame.getByRole('slider').evaluateAll(markers => markers.map(marker => marker.getAttribute('aria-valuetext')))

test("sets values for a device's triggers and actions, and shows them again when a row is reopened", async () => {
  const {page, front, expectNoErrors} = await openPhone(newAutomation)
  const editor = await front()
  const dragTo = async (marker: number, value: string, direction: 1 | -1) => {
    const box = await editor.getByRole('slider').nth(marker).boundingBox()
    if (!box) return expect.fail('The marker is not in view')
    let x = box.x + box.width / 2
    const y = box.y + box.height / 2
    await page.mouse.move(x, y)
    await page.mouse.down()
    while (!(await sliderTexts(editor)).includes(value)) {
      x += direction * 2
      await page.mouse.move(x, y)
    }
    await page.mouse.up()
  }

  await addCondition(editor, 'Living room sensor')
  await pressText(editor, 'Temperature')
  await confirm(editor)
  await editor.getByRole('slider').first().waitFor()
  await dragTo(0, '20°C', -1)
  await dragTo(1, '28°C', -1)
  await confirm(editor)
  await pressText(editor, 'Temperature:20°C-28°C')
  await expect.poll(() => sliderTexts(editor)).toEqual(['20°C', '28°C'])
  await confirm(editor)

  await addAction(editor, 'Lamp')
  await pressText(editor, 'Turn on')
  await pressText(editor, 'Brightness')
  await editor.getByRole('slider').waitFor()
  await confirm(editor)
  await text(editor, '50%').last().waitFor()
  await pressText(editor, 'Color')
  await pressText(editor, 'Red')
  await confirm(editor)
  await editor.getByRole('checkbox', {name: 'Color', checked: true}).waitFor()
  await confirm(editor)
  await pressText(editor, 'Color: Red')
  await editor.getByRole('checkbox', {name: 'Brightness', checked: true}).waitFor()
  await text(editor, '50%').last().waitFor()
  await editor.getByRole('radio', {name: 'Turn on', checked: true}).waitFor()
  await confirm(editor)

  await addAction(editor, 'Robot vacuum')
  await pressHostButton(page, 'Clean the kitchen')
  await text(editor, 'Clean the kitchen').last().waitFor()
  await expectNoErrors()
})

test('sends the editor the channel of a trigger and the viewing angle of a recording action', async () => {
  const {page, front, expectNoErrors} = await openPhone(newAutomation)
  const editor = await front()
  const sent = (messageType: string) =>
    page.evaluate(type => {
      const messages = phone.calls().map(({params}) => (params as {data?: Record<string, unknown>}).data)
      return messages.findLast(data => data?.messageType === type)
    }, messageType)

  await addCondition(editor, 'Garage recorder')
  await text(editor, 'Driveway').last().waitFor()
  await pressText(editor, 'Zone entered')
  await confirm(editor)
  await pressText(editor, 'Right')
  await confirm(editor)
  await text(editor, 'Zone entered: Right').last().waitFor()
  await expect
    .poll(() => sent('selectDeviceCondition'))
    .toMatchObject({
      conditionInfo: {chnId: '10', chnName: 'Driveway', properties: {zone: 'right'}},
    })

  await addAction(editor, 'Front door camera')
  await pressText(editor, 'Viewing Angle')
  await pressHostButton(page, 'Garden')
  await editor.getByRole('radio', {name: 'Record video', checked: true}).waitFor()
  await confirm(editor)
  await text(editor, 'Record video').last().waitFor()
  await expect
    .poll(() => sent('selectDeviceAction'))
    .toMatchObject({
      actionInfo: {
        properties: {recordVideo: 'on', viewAngle: expect.stringContaining('Garden')},
        ...{notTurnPtz: false, enableSmartTrack: true, channel: '0'},
      },
    })
  await expectNoErrors()
})
