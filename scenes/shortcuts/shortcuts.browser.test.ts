import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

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
  await guide.getByText('Work with Siri').waitFor()
  await guide.getByRole('button', {name: 'Close'}).click()
  await guide.getByText('Work with Siri').waitFor({state: 'detached'})
  await page.evaluate(() => phone.back())

  await page.evaluate(() => phone.open('ZadudidarazUrede', 'SiriShortcutList'))
  const hub = await front()
  await hub.getByRole('button', {name: 'Add: Play all devices'}).click()
  // The guide would have opened by now.
  expect(await hub.getByRole('button', {name: 'Next'}).count()).toBe(0)
  await hub.getByRole('radio', {name: 'Cabin'}).click()
  await hub.getByRole('button', {name: 'OK'}).click()
  await hub.getByText('Voice Phrase: Play all devices').waitFor()
  await hub.getByText('Cabin').waitFor()

  await hub.getByText('Add manual scenes to Siri').click()
  await hub.getByRole('button', {name: 'Add: Good night'}).click()
  await hub.getByRole('button', {name: 'Edit: Good night'}).waitFor()
  await hub.getByText('Voice Phrase:', {exact: true}).waitFor()
  await expectNoErrors()
})

test('a device of another home opens by voice', async () => {
  const {front, expectNoErrors} = await openPhone('?open=ZadudidarazUrede/SiriShortcutList&system=ios')
  const hub = await front()
  await hub.getByRole('button', {name: 'Close'}).click()
  await hub.getByRole('button', {name: 'Add: Check my device'}).click()
  // The list reads on as it is scrolled.
  await hub.getByText('Camera 1', {exact: true}).waitFor()
  await expect
    .poll(
      async () => {
        await hub.getByRole('radio').last().scrollIntoViewIfNeeded()
        return hub.getByText('Camera 40', {exact: true}).count()
      },
      {timeout: 10_000},
    )
    .toBe(1)
  await hub.getByText('Maple Street').last().scrollIntoViewIfNeeded()
  await hub.getByText('Maple Street').last().click()
  await isUnfoldedDownTo(hub.getByText('Office').last())
  await hub.getByText('Cabin').last().click()
  const confirm = hub.getByRole('button', {name: 'OK'})
  await hub.getByRole('radio', {name: 'Cabin camera'}).waitFor()
  expect(await confirm.isDisabled()).toBe(true)
  await hub.getByRole('radio', {name: 'Cabin camera'}).click()
  await confirm.click()
  await hub.getByText('Cabin camera').waitFor()
  await expectNoErrors()
})
