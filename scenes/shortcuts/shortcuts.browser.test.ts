import {button, press, says, text} from '@app/workbench/test/journey'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

/** A press on a list that still unfolds would be lost: the browser scrolls it first. */
const isUnfoldedDownTo = (row: Locator) =>
  expect
    .poll(() =>
      row.evaluate(element => {
        const {x, y, height} = element.getBoundingClientRect()
        return element.contains(document.elementFromPoint(x + 1, y + height / 2))
      }),
    )
    .toBe(true)

test('a home and a scene are added to the voice assistant, and show what to say', async () => {
  const {page, front, expectNoErrors} = await openPhone('?open=ZadudidarazUrede/SiriShortcutList&system=ios')
  const guide = await front()
  await says(guide, 'Work with Siri')
  await press(button(guide, 'Close'))
  await guide.getByText('Work with Siri').waitFor({state: 'detached'})
  await page.evaluate(() => phone.back())

  await page.evaluate(() => phone.open('ZadudidarazUrede', 'SiriShortcutList'))
  const hub = await front()
  await press(button(hub, 'Add: Play all devices'))
  // The guide would have opened by now.
  expect(await button(hub, 'Next').count()).toBe(0)
  await hub.getByRole('radio', {name: 'Cabin'}).click()
  await press(button(hub, 'OK'))
  await says(hub, 'Voice Phrase: Play all devices')
  await says(hub, 'Cabin')

  await press(hub.getByText('Add manual scenes to Siri'))
  await press(button(hub, 'Add: Good night'))
  await button(hub, 'Edit: Good night').waitFor()
  await text(hub, 'Voice Phrase:').waitFor()
  await expectNoErrors()
})

test('a device of another home opens by voice', async () => {
  const {front, expectNoErrors} = await openPhone('?open=ZadudidarazUrede/SiriShortcutList&system=ios')
  const hub = await front()
  await press(button(hub, 'Close'))
  await press(button(hub, 'Add: Check my device'))
  // The list reads on as it is scrolled.
  await text(hub, 'Camera 1').waitFor()
  await expect
    .poll(async () => {
      await hub.getByRole('radio').last().scrollIntoViewIfNeeded()
      return text(hub, 'Camera 40').count()
    })
    .toBe(1)
  await hub.getByText('Maple Street').last().scrollIntoViewIfNeeded()
  await press(hub.getByText('Maple Street').last())
  await isUnfoldedDownTo(hub.getByText('Office').last())
  await press(hub.getByText('Cabin').last())
  const confirm = button(hub, 'OK')
  await hub.getByRole('radio', {name: 'Cabin camera'}).waitFor()
  expect(await confirm.isDisabled()).toBe(true)
  await hub.getByRole('radio', {name: 'Cabin camera'}).click()
  await press(confirm)
  await says(hub, 'Cabin camera')
  await expectNoErrors()
})
