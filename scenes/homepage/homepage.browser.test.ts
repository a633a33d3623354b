import type {PhoneHandle} from '@app/workbench/page/workbench'
import {dragRow} from '@app/workbench/test/dragRow'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Frame} from 'playwright-core'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

const names = (frame: Frame) => frame.getByText(/^(Good night|Movie|Half broken|Arm|Lights out)$/).allInnerTexts()

test('scenes are added to the homepage and put in order, which the host and the order page show', async () => {
  const {page, front, expectNoErrors} = await openPhone('?open=ZadudidarazUrede/HomeSceneSetting')
  const setting = await front()
  await setting.getByRole('button', {name: 'Half broken: Add'}).click()
  await setting.getByRole('button', {name: 'Half broken: Delete'}).waitFor()
  await dragRow(page, setting, 'Half broken', 'Good night')
  expect(await names(setting)).toEqual(['Half broken', 'Good night', 'Movie'])
  await setting.getByText('Save', {exact: true}).click()
  await setting.getByText('Saved').waitFor()
  await page.waitForFunction(() => phone.containers.length === 0)
  expect(await page.evaluate(() => phone.calls.map(({path}) => path))).toContain('intelligent/refreshHomeSceneList')

  await page.evaluate(() => phone.open('ZadudidarazUrede', 'SmartSceneSort'))
  const sort = await front()
  await sort.getByText('Lights out').waitFor()
  expect(await names(sort)).toEqual(['Half broken', 'Good night', 'Movie', 'Arm', 'Lights out'])
  await dragRow(page, sort, 'Arm', 'Half broken')
  expect(await names(sort)).toEqual(['Arm', 'Half broken', 'Good night', 'Movie', 'Lights out'])
  await page.evaluate(() => phone.back())
  await sort.getByText("You haven't saved your settings. Are you sure you want to exit?").waitFor()
  await sort.getByRole('button', {name: 'Cancel'}).click()
  await sort.getByRole('button', {name: 'Save'}).click()
  await sort.getByText('Saved').waitFor()
  await page.waitForFunction(() => phone.containers.length === 0)
  await expectNoErrors()
})
