import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Frame} from 'playwright-core'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

const newAutomation = '?open=ZadudidarazUrede/EditScene&ext={"selectedSceneInfo":{"smartType":"auto"}}'

/** What is in front: the pages below stay in the document. */
const text = (frame: Frame, name: string) => frame.getByText(name, {exact: true}).last()
const confirm = (frame: Frame) => frame.getByRole('button', {name: 'OK', exact: true}).last().click()

async function addCondition(frame: Frame, device: string) {
  await text(frame, 'Add Condition').click()
  await text(frame, 'Someone/Something Detected').click()
  await text(frame, device).click()
}
async function addAction(frame: Frame, device: string) {
  await text(frame, 'Add Action').click()
  await text(frame, 'Device Action').click()
  await text(frame, device).click()
}
const sliderTexts = (frame: Frame) =>
  frame.getByRole('slider').evaluateAll(markers => markers.map(marker => marker.getAttribute('aria-valuetext')))

test('what a device reports and does is set with values, which are back when its row is opened again', async () => {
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

  await addCondition(editor, 'Living room climate')
  await text(editor, 'Temperature').click()
  await confirm(editor)
  await editor.getByRole('slider').first().waitFor()
  await dragTo(0, '20°C', -1)
  await dragTo(1, '28°C', -1)
  await confirm(editor)
  await text(editor, 'Temperature:20°C-28°C').click()
  await expect.poll(() => sliderTexts(editor)).toEqual(['20°C', '28°C'])
  await confirm(editor)

  await addAction(editor, 'Lamp')
  await text(editor, 'Turn on').click()
  await text(editor, 'Brightness').click()
  await editor.getByRole('slider').waitFor()
  await confirm(editor)
  await text(editor, '50%').waitFor()
  await text(editor, 'Colour').click()
  await text(editor, 'Red').click()
  await confirm(editor)
  await editor.getByRole('checkbox', {name: 'Colour', checked: true}).waitFor()
  await confirm(editor)
  await text(editor, 'Colour: Red').click()
  await editor.getByRole('checkbox', {name: 'Brightness', checked: true}).waitFor()
  await text(editor, '50%').waitFor()
  await editor.getByRole('radio', {name: 'Turn on', checked: true}).waitFor()
  await confirm(editor)

  await addAction(editor, 'Vacuum robot')
  await page.getByRole('button', {name: 'Clean the kitchen'}).click()
  await text(editor, 'Clean the kitchen').waitFor()
  await expectNoErrors()
})

test("a trigger of one camera stays with it, and a camera's view goes along with what it records", async () => {
  const {page, front, expectNoErrors} = await openPhone(newAutomation)
  const editor = await front()
  const sent = (messageType: string) =>
    page.evaluate(type => {
      const messages = phone.calls.map(({params}) => (params as {data?: Record<string, unknown>}).data)
      return messages.findLast(data => data?.messageType === type)
    }, messageType)

  await addCondition(editor, 'Garage recorder')
  await text(editor, 'Drive').waitFor()
  await text(editor, 'Zone entered').click()
  await confirm(editor)
  await text(editor, 'Right').click()
  await confirm(editor)
  await text(editor, 'Zone entered: Right').waitFor()
  await expect
    .poll(() => sent('selectDeviceCondition'))
    .toMatchObject({
      conditionInfo: {chnId: '10', chnName: 'Drive', properties: {zone: 'right'}},
    })

  await addAction(editor, 'Front door camera')
  await text(editor, 'Viewing Angle').click()
  await page.getByRole('button', {name: 'Garden'}).click()
  await editor.getByRole('radio', {name: 'Record video', checked: true}).waitFor()
  await confirm(editor)
  await text(editor, 'Record video').waitFor()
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
