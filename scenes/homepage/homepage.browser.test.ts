import {button, press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {dragRow} from '@app/workbench/test/dragRow'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Frame} from 'playwright-core'
import {expect, test} from 'vitest'

const names = (frame: Frame) => frame.getByText(/^(Good night|Movie|Panic button|Arm|Lights out)$/).allInnerTexts()

test('adds and sorts scenes on the homepage, and updates the host and the sorting screen', async () => {
  const {page, front, expectNoErrors} = await openPhone('?open=ZadudidarazUrede/HomeSceneSetting')
  const setting = await front()
  await press(button(setting, 'Panic button: Add'))
  await button(setting, 'Panic button: Delete').waitFor()
  await dragRow(page, setting, 'Panic button', 'Good night')
  expect(await names(setting)).toEqual(['Panic button', 'Good night', 'Movie'])
  await text(setting, 'Save').click()
  await waitForText(setting, 'Saved')
  await page.waitForFunction(() => phone.containers().length === 0)
  expect(await page.evaluate(() => phone.calls().map(({path}) => path))).toContain('intelligent/refreshHomeSceneList')

  await page.evaluate(() => phone.open('ZadudidarazUrede', 'SmartSceneSort'))
  const sort = await front()
  await waitForText(sort, 'Lights out')
  expect(await names(sort)).toEqual(['Panic button', 'Good night', 'Movie', 'Arm', 'Lights out'])
  await dragRow(page, sort, 'Arm', 'Panic button')
  expect(await names(sort)).toEqual(['Arm', 'Panic button', 'Good night', 'Movie', 'Lights out'])
  await page.evaluate(() => phone.back())
  await waitForText(sort, "You haven't saved your settings. Are you sure you want to exit?")
  await press(button(sort, 'Cancel'))
  await press(button(sort, 'Save'))
  await waitForText(sort, 'Saved')
  await page.waitForFunction(() => phone.containers().length === 0)
  await expectNoErrors()
})
