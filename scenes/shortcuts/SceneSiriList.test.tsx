import {Toast} from '@app/kits/scene/appKit'
import {lostRequest, serverError} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {afterEach, beforeEach, expect, test} from 'vitest'
import {SceneRoot} from '../app/plugin'
// Preload the screen so that it opens before the tests time out.
import './SceneSiriList'

// Of the sample scenes, "Good night" has actions, and "Coffee break" has none.

const GET_SCENES = 'iot.smart.GetMixtureHomeList'

beforeEach(() => localStorage.clear())
afterEach(() => Toast.remove())

const openScenes = () => openComponent(SceneRoot, 'SceneSiriList')
const findButton = (name: string) => screen.findByRole('button', {name})

test("offers to refresh if the scenes can't be loaded and none are cached", async () => {
  const phone = simulatePhone()
  await phone.cloud({nextAnswers: {[GET_SCENES]: serverError}})
  openScenes()
  fireEvent.click(await findButton('Refresh'))
  await screen.findByText('Good night')
})

test("keeps showing cached scenes if the new ones can't be loaded", async () => {
  const phone = simulatePhone()
  const {unmount} = openScenes()
  await screen.findByText('Good night')
  unmount()

  await phone.cloud({nextAnswers: {[GET_SCENES]: lostRequest}})
  openScenes()
  await screen.findByText('Good night')
  await waitFor(() => expect(phone.requests(GET_SCENES)).toMatchObject([{status: 200}, {status: 0}]))
  screen.getByText('Good night')
})

test('adds a scene to Siri', async () => {
  simulatePhone()
  openScenes()
  fireEvent.click(await findButton('Add: Good night'))
  await findButton('Edit: Good night')
})

test('offers to set up a scene without actions instead of adding it to Siri', async () => {
  const phone = simulatePhone()
  openScenes()
  fireEvent.click(await findButton('Add: Coffee break'))
  fireEvent.click(await screen.findByText('Settings'))
  const editor = {mn: 'EditScene', ext: {selectedSceneInfo: {name: 'Coffee break'}}}
  expect(phone.calls('common/startModule')).toMatchObject([{params: editor}])
})

test('adds an empty scene to Siri once its actions have been set', async () => {
  const phone = simulatePhone()
  openScenes()
  const add = await findButton('Add: Coffee break')
  // The scene editor sends this message after saving "Coffee break", whose ID is 3.
  const saved = {id: 3, smartType: 'scene', actionList: [{entityType: 'USER', properties: {DND: 'on'}}]}
  act(() => phone.send('smartScene', {messageType: 'refreshList', saved}))
  fireEvent.click(add)
  await findButton('Edit: Coffee break')
})
