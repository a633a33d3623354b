import {button, press, type SearchRoot, text, waitForText} from '@app/workbench/test/browserHelpers'
import {dragRow} from '@app/workbench/test/dragRow'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

/** Returns the names of the homepage's entries in the sample home, in display order. */
const getOrder = (screen: SearchRoot) =>
  screen.getByText(/^(Good night|Movie|Panic button|Arm|Lights out)$/).allInnerTexts()

test('adds a scene to the homepage, moves it to the top, and tells the host app', async () => {
  const phone = await openPhone()
  const setting = await phone.open('scenes', 'HomeSceneSetting')
  await press(button(setting, 'Panic button: Add'))
  await button(setting, 'Panic button: Delete').waitFor()
  await dragRow(phone.page, setting, 'Panic button', 'Good night')
  expect(await getOrder(setting)).toEqual(['Panic button', 'Good night', 'Movie'])
  await text(setting, 'Save').click()
  await expect.poll(phone.containers).toEqual([])
  expect(await phone.calls('intelligent/refreshHomeSceneList')).toHaveLength(1)

  // This screen lists everything on the homepage, not only manual scenes.
  const sortScreen = await phone.open('scenes', 'SmartSceneSort')
  await waitForText(sortScreen, 'Lights out')
  expect(await getOrder(sortScreen)).toEqual(['Panic button', 'Good night', 'Movie', 'Arm', 'Lights out'])
  await phone.expectNoErrors()
})

test('asks before leaving with an unsaved order, and saves it', async () => {
  const phone = await openPhone()
  const sortScreen = await phone.open('scenes', 'SmartSceneSort')
  await waitForText(sortScreen, 'Lights out')
  await dragRow(phone.page, sortScreen, 'Arm', 'Good night')
  expect(await getOrder(sortScreen)).toEqual(['Arm', 'Good night', 'Movie', 'Lights out'])
  await phone.back()
  await waitForText(sortScreen, "You haven't saved your settings. Are you sure you want to exit?")
  await press(button(sortScreen, 'Cancel'))
  await press(button(sortScreen, 'Save'))
  await waitForText(sortScreen, 'Saved')
  await expect.poll(phone.containers).toEqual([])

  const reopenedScreen = await phone.open('scenes', 'SmartSceneSort')
  await waitForText(reopenedScreen, 'Lights out')
  expect(await getOrder(reopenedScreen)).toEqual(['Arm', 'Good night', 'Movie', 'Lights out'])
  await phone.expectNoErrors()
})
