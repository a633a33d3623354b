import {button, press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

/** Opens the list of shortcuts, and closes the guide that covers it on the first visit. */
async function openShortcuts() {
  const phone = await openPhone({system: 'ios'})
  const shortcuts = await phone.open('scenes', 'SiriShortcutList')
  const guideTitle = shortcuts.getByText('Work with Siri')
  await guideTitle.waitFor()
  await press(button(shortcuts, 'Close'))
  await guideTitle.waitFor({state: 'detached'})
  return {phone, shortcuts}
}

test('adds a shortcut for a home, and shows its voice phrase', async () => {
  const {phone, shortcuts} = await openShortcuts()
  await press(button(shortcuts, 'Add: Play all devices'))
  await shortcuts.getByRole('radio', {name: 'Cabin'}).click()
  await press(button(shortcuts, 'OK'))
  await waitForText(shortcuts, 'Voice Phrase: Play all devices')
  await waitForText(shortcuts, 'Cabin')
  await phone.expectNoErrors()
})

test('adds a shortcut for a scene, and shows its voice phrase', async () => {
  const {phone, shortcuts} = await openShortcuts()
  await press(shortcuts.getByText('Add manual scenes to Siri'))
  await press(button(shortcuts, 'Add: Good night'))
  await button(shortcuts, 'Edit: Good night').waitFor()
  await text(shortcuts, 'Voice Phrase:').waitFor()
  // The voice phrase is the scene's name, which the card also shows as its title.
  await text(shortcuts, 'Good night').nth(1).waitFor()
  await phone.expectNoErrors()
})

test('shows the guide only on the first visit', async () => {
  const {phone} = await openShortcuts()
  await phone.back()
  const shortcuts = await phone.open('scenes', 'SiriShortcutList')
  await press(button(shortcuts, 'Add: Play all devices'))
  await shortcuts.getByRole('radio', {name: 'Cabin'}).waitFor()
  // By now, the guide would have opened again.
  expect(await text(shortcuts, 'Work with Siri').count()).toBe(0)
})

test('loads more devices as the user scrolls', async () => {
  const {phone, shortcuts} = await openShortcuts()
  await press(button(shortcuts, 'Add: Check my device'))
  await text(shortcuts, 'Camera 1').waitFor()
  const scrollToLastDevice = () => shortcuts.getByRole('radio').last().scrollIntoViewIfNeeded()
  await expect
    .poll(async () => {
      await scrollToLastDevice()
      return text(shortcuts, 'Camera 40').count()
    })
    .toBe(1)
  await phone.expectNoErrors()
})

/** Selects a home in the menu above the devices. */
async function selectHome(devices: Locator, name: string) {
  await press(devices.getByText('Maple Street'))
  // Wait until the menu has expanded to its last row. Otherwise, the tap would scroll it to a row that is still hidden.
  await waitUntilVisible(devices.getByText('Office'))
  await press(devices.getByText(name))
}

/** Waits until no other element covers the start of this one. */
const waitUntilVisible = (row: Locator) =>
  expect
    .poll(() =>
      row.evaluate(element => {
        const {x, y, height} = element.getBoundingClientRect()
        return element.contains(document.elementFromPoint(x + 1, y + height / 2))
      }),
    )
    .toBe(true)

test('adds a shortcut for a device in another home', async () => {
  const {phone, shortcuts} = await openShortcuts()
  await press(button(shortcuts, 'Add: Check my device'))
  await selectHome(shortcuts, 'Cabin')
  const camera = shortcuts.getByRole('radio', {name: 'Cabin camera'})
  await camera.waitFor()
  expect(await button(shortcuts, 'OK').isDisabled()).toBe(true)
  await camera.click()
  await press(button(shortcuts, 'OK'))
  await waitForText(shortcuts, 'Voice Phrase: Check my device')
  await waitForText(shortcuts, 'Cabin camera')
  await phone.expectNoErrors()
})
