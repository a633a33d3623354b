import {button, press, pressText, text} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator, Page} from 'playwright-core'
import {expect, test} from 'vitest'

async function openNewAutomation() {
  const phone = await openPhone()
  const editor = await phone.open('scenes', 'EditScene', {selectedSceneInfo: {smartType: 'auto'}})
  return {phone, editor}
}

/** Presses the last "OK" button, because covered screens stay in the document before the front one. */
const confirm = (editor: Locator) => press(button(editor, 'OK').last())

/** Drags a marker of a slider to the left until it shows this value. */
async function dragLeftTo(page: Page, marker: Locator, value: string) {
  // Wait until the sheet that contains the slider has opened.
  await marker.hover()
  const box = (await marker.boundingBox()) ?? expect.fail('The marker is not in view')
  const y = box.y + box.height / 2
  let x = box.x + box.width / 2
  await page.mouse.move(x, y)
  await page.mouse.down()
  while ((await marker.getAttribute('aria-valuetext')) !== value) {
    x -= 3
    if (x < 0) expect.fail(`The marker never shows ${value}`)
    await page.mouse.move(x, y)
  }
  await page.mouse.up()
}

test('shows the temperature range of a trigger again when it is reopened', async () => {
  const {phone, editor} = await openNewAutomation()
  const start = editor.getByRole('slider', {name: 'Temperature: Start'})
  const end = editor.getByRole('slider', {name: 'Temperature: End'})
  await pressText(editor, 'Add Condition')
  await pressText(editor, 'Someone/Something Detected')
  await pressText(editor, 'Living room sensor')
  await pressText(editor, 'Temperature')
  // This opens the screen for the temperature range.
  await confirm(editor)
  await dragLeftTo(phone.page, start, '20°C')
  await dragLeftTo(phone.page, end, '28°C')
  await confirm(editor)

  await pressText(editor, 'Temperature:20°C-28°C')
  await expect.poll(() => start.getAttribute('aria-valuetext')).toBe('20°C')
  await expect.poll(() => end.getAttribute('aria-valuetext')).toBe('28°C')
  await phone.expectNoErrors()
})

test("shows a lamp's actions with their values again when one is reopened", async () => {
  const {phone, editor} = await openNewAutomation()
  const brightness = '30%'
  const expectChosenActions = async () => {
    await editor.getByRole('radio', {name: 'Turn on', checked: true}).waitFor()
    await editor.getByRole('checkbox', {name: 'Brightness', checked: true}).waitFor()
    await text(editor, brightness).last().waitFor()
    await editor.getByRole('checkbox', {name: 'Color', checked: true}).waitFor()
  }
  await pressText(editor, 'Add Action')
  await pressText(editor, 'Device Action')
  await pressText(editor, 'Lamp')
  await pressText(editor, 'Turn on')
  await pressText(editor, 'Brightness')
  await dragLeftTo(phone.page, editor.getByRole('slider'), brightness)
  await confirm(editor)
  await pressText(editor, 'Color')
  await pressText(editor, 'Red')
  await confirm(editor)
  await expectChosenActions()
  await confirm(editor)

  await pressText(editor, 'Color: Red')
  await expectChosenActions()
  await phone.expectNoErrors()
})
