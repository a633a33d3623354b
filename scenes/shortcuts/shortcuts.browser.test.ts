import {button, press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

/**
 * Waits until the menu has expanded down to this row. An earlier tap would be lost, as the browser would scroll the
 * menu first.
 */
const waitUntilExpandedTo = (row: Locator) =>
  expect
    .poll(() =>
      row.evaluate(element => {
        const {x, y, height} = element.getBoundingClientRect()
        return element.contains(document.elementFromPoint(x + 1, y + height / 2))
      }),
    )
    .toBe(true)

test('adds shortcuts for a home and a scene to Siri, and shows their voice phrases', async () => {
  const {page, front, expectNoErrors} = await openPhone('?open=ZadudidarazUrede/SiriShortcutList&system=ios')
  const guide = await front()
  await waitForText(guide, 'Work with Siri')
  await press(button(guide, 'Close'))
  await guide.getByText('Work with Siri').waitFor({state: 'detached'})
  await page.evaluate(() => phone.back())

  await page.evaluate(() => phone.open('ZadudidarazUrede', 'SiriShortcutList'))
  const hub = await front()
  await press(button(hub, 'Add: Play all devices'))
  // By now the guide would be showing if it opened a second time.
  expect(await button(hub, 'Next').count()).toBe(0)
  await hub.getByRole('radio', {name: 'Cabin'}).click()
  await press(button(hub, 'OK'))
  await waitForText(hub, 'Voice Phrase: Play all devices')
  await waitForText(hub, 'Cabin')

  await press(hub.getByText('Add manual scenes to Siri'))
  await press(button(hub, 'Add: Good night'))
  await button(hub, 'Edit: Good night').waitFor()
  await text(hub, 'Voice Phrase:').waitFor()
  await expectNoErrors()
})

test('adds a Siri shortcut for a device in another home', async () => {
  const {front, expectNoErrors} = await openPhone('?open=ZadudidarazUrede/SiriShortcutList&system=ios')
  const hub = await front()
  await press(button(hub, 'Close'))
  await press(button(hub, 'Add: Check my device'))
  // Scrolling loads more devices.
  await text(hub, 'Camera 1').waitFor()
  await expect
    .poll(async () => {
      await hub.getByRole('radio').last().scrollIntoViewIfNeeded()
      return text(hub, 'Camera 40').count()
    })
    .toBe(1)
  await hub.getByText('Maple Street').last().scrollIntoViewIfNeeded()
  await press(hub.getByText('Maple Street').last())
  await waitUntilExpandedTo(hub.getByText('Office').last())
  await press(hub.getByText('Cabin').last())
  const confirm = button(hub, 'OK')
  await hub.getByRole('radio', {name: 'Cabin camera'}).waitFor()
  expect(await confirm.isDisabled()).toBe(true)
  await hub.getByRole('radio', {name: 'Cabin camera'}).click()
  await press(confirm)
  await waitForText(hub, 'Cabin camera')
  await expectNoErrors()
})
