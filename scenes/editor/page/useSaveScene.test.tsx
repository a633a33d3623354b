import {Toast} from '@app/kits/scene/appKit'
import {NO_ACCESS} from '@app/runtime/errors/errorCode'
import {frontDoorCamera} from '@app/workbench/cloud/household/devices'
import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {lostRequest, lostResponse, refusal} from '@app/workbench/cloud/responses'
import {createDeviceCondition, lampOffAction, scenes} from '@app/workbench/cloud/scenes/data/scenes'
import type {Phone} from '@app/workbench/host/createPhone'
import {openSceneEditor, pressText} from '@app/workbench/test/openSceneEditor'
import {pressBack} from '@app/workbench/web/BackHandler'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {afterEach, describe, expect, test, vi} from 'vitest'

afterEach(() => {
  Toast.remove()
  vi.useRealTimers()
})

const ADD_SCENE = 'iot.smart.AddSmartScene'
const ADD_AUTOMATION = 'iot.smart.AddAutomation'
const UPDATE_SCENE = 'iot.smart.UpdateSmartScene'
const UPDATE_AUTOMATION = 'iot.smart.UpdateAutomation'
const LIST_SCENES = 'iot.smart.GetSmartBaseList'
/** Error code for too many scenes on the homepage. */
const HOMEPAGE_LIMIT = 13099

const newScene = {smartType: 'scene', name: 'Good night', picture: 'smart_mode_night', actionList: [lampOffAction]}
/** Has the ID of a sample scene, as the server only saves changes to scenes that it has. */
const savedScene = {...newScene, id: 4}

const toggleHomepage = async () => fireEvent.click(await screen.findByRole('switch'))

describe('a change to a saved scene', () => {
  test('stays if the server refuses it, and can be saved again', async () => {
    const phone = openSceneEditor(savedScene)
    await toggleHomepage()
    await phone.cloud({nextAnswers: {[UPDATE_SCENE]: refusal(HOMEPAGE_LIMIT)}})
    await pressText('OK')
    await screen.findByText('No more scenes can be displayed on the home page.')
    expect(screen.getByRole('switch')).toHaveProperty('checked', true)
    await pressText('OK')
    await screen.findByText('Saved')
  })

  test('is sent again after a lost response', async () => {
    const phone = openSceneEditor(savedScene)
    await toggleHomepage()
    await phone.cloud({nextAnswers: {[UPDATE_SCENE]: lostResponse}})
    await pressText('OK')
    await screen.findByText('Saved')
    const request = {data: {showHomepage: true}}
    expect(phone.requests(UPDATE_SCENE)).toMatchObject([request, request])
  })

  test("isn't sent for a member, whom a message tells that only the owner can save", async () => {
    const homeOfOtherUser = familyIds.cabin
    const phone = openSceneEditor(savedScene, {family: homeOfOtherUser})
    await toggleHomepage()
    await pressText('OK')
    await screen.findByText('Only the owner can edit scenes in this home.')
    expect(phone.requests(UPDATE_SCENE)).toEqual([])
  })
})

// These scenes come from the agent, so that they are saved without asking for their name.
describe('a new scene', () => {
  const failureMessage = 'Failed to create. Please try again.'

  test('is updated by the next save if it was created but the response was lost', async () => {
    const phone = openSceneEditor(newScene, {fromAgent: true})
    await screen.findByText('Turn off')
    // Otherwise, the editor would find the new scene in the list right away, and show no failure.
    const hideCreatedScene = {[LIST_SCENES]: {result: []}}
    await phone.cloud({answers: hideCreatedScene, nextAnswers: {[ADD_SCENE]: lostResponse}})
    await pressText('OK')
    await screen.findByText(failureMessage)

    await phone.cloud({answers: {}})
    await toggleHomepage()
    await pressText('OK')
    await screen.findByText('Created')
    expect(phone.requests(ADD_SCENE)).toHaveLength(1)
    expect(phone.requests(UPDATE_SCENE)).toMatchObject([{data: {showHomepage: true}}])
  })

  test('is created by the next save if the request was lost, even if an older scene has the same name', async () => {
    const olderScene = scenes.find(({smartType}) => smartType === 'scene')
    const phone = openSceneEditor({...newScene, name: olderScene?.name}, {fromAgent: true})
    await screen.findByText('Turn off')
    await phone.cloud({nextAnswers: {[ADD_SCENE]: lostRequest}})
    await pressText('OK')
    await screen.findByText(failureMessage)
    await pressText('OK')
    await screen.findByText('Created')
    expect(phone.requests(ADD_SCENE)).toHaveLength(2)
    expect(phone.requests(UPDATE_SCENE)).toEqual([])
  })

  test('is created even if the server refuses to list the existing ones', async () => {
    const phone = openSceneEditor(newScene, {fromAgent: true})
    await phone.cloud({answers: {[LIST_SCENES]: refusal(NO_ACCESS)}})
    await pressText('OK')
    await screen.findByText('Created')
  })
})

describe('a scheduled time that has passed', () => {
  const expiredMessage = 'The selected time has expired'
  /** Creates a schedule. `cron` contains its second, minute, hour, day, month, weekdays and year. */
  const createSchedule = (cron: string) => ({entityType: 'TIMING', properties: {cron}})
  const pastSchedule = createSchedule('0 0 7 1 6 ? 2020')
  const motionAtFrontDoor = createDeviceCondition(frontDoorCamera, {videoMotion: ''})
  const newAutomation = {...newScene, smartType: 'auto'}
  /** Has the ID of a sample automation. */
  const savedAutomation = {...newAutomation, id: 12, matchType: 'ALL'}

  /** Adds a schedule as its own screen does, and returns to the editor. */
  async function addSchedule(phone: Phone, cron: string) {
    await pressText('Add Condition')
    await pressText('Schedule')
    await screen.findByText('Add Schedule')
    phone.send('smartScene', {messageType: 'selectTimingCondition', conditionInfo: createSchedule(cron)})
    act(() => void pressBack())
  }

  /** Saves a new automation, which opens a dialog for its name. */
  async function saveNewAutomation() {
    await pressText('OK')
    await pressText('Done')
  }

  test.each([
    ['is its only condition', {conditionList: [pastSchedule]}],
    ['must be met along with others', {conditionList: [pastSchedule, motionAtFrontDoor], matchType: 'ALL'}],
  ])('keeps a new automation from being created if it %s', async (_case, conditions) => {
    const phone = openSceneEditor({...newAutomation, ...conditions})
    await saveNewAutomation()
    await screen.findByText(expiredMessage)
    expect(phone.requests(ADD_AUTOMATION)).toEqual([])
  })

  test("keeps the agent's proposal from being created", async () => {
    const phone = openSceneEditor({...newAutomation, conditionList: [pastSchedule]}, {fromAgent: true})
    await pressText('OK')
    await screen.findByText(expiredMessage)
    expect(phone.requests(ADD_AUTOMATION)).toEqual([])
  })

  test("doesn't matter if another condition is enough", async () => {
    openSceneEditor({...newAutomation, conditionList: [pastSchedule, motionAtFrontDoor], matchType: 'ANY'})
    await saveNewAutomation()
    await screen.findByText('Created')
  })

  test("can't be added to a saved automation", async () => {
    const phone = openSceneEditor({...savedAutomation, conditionList: [motionAtFrontDoor]})
    await addSchedule(phone, '0 0 7 2 6 ? 2020')
    await pressText('OK')
    await screen.findByText(expiredMessage)
    expect(phone.requests(UPDATE_AUTOMATION)).toEqual([])
  })

  test("doesn't block other changes if it was saved before", async () => {
    const phone = openSceneEditor({...savedAutomation, conditionList: [pastSchedule]})
    await addSchedule(phone, '0 0 7 ? * MON')
    await pressText('OK')
    await screen.findByText('Saved')
  })

  test("doesn't block other changes if it has passed since the last save", async () => {
    const phone = openSceneEditor({...savedAutomation, conditionList: [motionAtFrontDoor]})
    await addSchedule(phone, '0 0 7 1 6 ? 2099')
    await pressText('OK')
    await screen.findByText('Saved')

    vi.setSystemTime(new Date(2099, 5, 2))
    // Rename the automation with one of the preset names.
    for (const label of ['Good night', 'Visitor', 'Done', 'OK']) await pressText(label)
    await waitFor(() => expect(phone.requests(UPDATE_AUTOMATION).at(-1)).toMatchObject({data: {name: 'Visitor'}}))
  })
})
