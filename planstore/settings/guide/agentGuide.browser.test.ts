import {getCameraName} from '@app/workbench/cloud/household/getCameraName'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {refusal} from '@app/workbench/cloud/responses'
import {button, press, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

/** Returns the agent's pages that have been opened. */
async function getAgentPages(phone: BrowserPhone) {
  const openedPages = (await phone.calls('common/startModule')).map(({params}) => params)
  return openedPages.filter(({mk}) => mk === 'AISmartScene').map(({mn}) => mn)
}

const cameraWithAgent = sampleCameras.frontDoor
const cameraWithoutAgent = sampleCameras.recorder

/** Opens the guide that follows when a camera gets a plan. `pageType` says how it got the plan, such as for free. */
const openAgentGuide = (phone: BrowserPhone, params: object) =>
  phone.open('planstore', 'vipStrategyIndex', {routeName: 'AIAgentSettingGuide', ...params})

test("opens a camera's agent from the guide, and then the camera's screen below it", async () => {
  const phone = await openPhone()
  const guide = await openAgentGuide(phone, {...cameraWithAgent, pageType: 'free'})
  // The place that the camera's agent watches.
  await waitForText(guide, 'Foyer')
  await press(button(guide, 'View'))
  await expect.poll(() => getAgentPages(phone)).toEqual(['AgentScenarioConfig'])
  await waitForText(guide, getCameraName(cameraWithAgent))
})

test('opens the agent setup after a countdown if the camera has no agent', async () => {
  const phone = await openPhone()
  const guide = await openAgentGuide(phone, cameraWithoutAgent)
  await waitForText(guide, 'Redirecting in 1 s…')
  await expect.poll(() => getAgentPages(phone)).toEqual(['AISmartSceneIndex'])
})

test('opens the agent setup only once if the user taps the button during the countdown', async () => {
  const phone = await openPhone()
  const guide = await openAgentGuide(phone, cameraWithoutAgent)
  await waitForText(guide, 'Redirecting in 2 s…')
  await press(button(guide, 'Activate'))
  // The camera's screen, which shows this, opens three seconds after the tap. By then, the countdown would have ended.
  await waitForText(guide, 'In Use')
  expect(await getAgentPages(phone)).toEqual(['AISmartSceneIndex'])
})

test("introduces the benefits after a visit to the agent's setup, instead of inviting the user again", async () => {
  const phone = await openPhone()
  const guide = await openAgentGuide(phone, cameraWithoutAgent)
  await press(button(guide, 'Activate'))
  await expect.poll(() => getAgentPages(phone)).toEqual(['AISmartSceneIndex'])
  // Until this response arrives, the camera's screen can't know whether the user has just set up an agent.
  await phone.holdRequests('GetUserDeviceAgentConfig')
  await phone.back()
  // On the camera's screen, only the introduction to the benefits has this button.
  await button(guide, 'Skip').waitFor()
})

test('lets the user close the success message if the request for the agent fails', async () => {
  const phone = await openPhone()
  const fetchAgent = 'agent.device.CheckDeviceAgent'
  await phone.cloud({answers: {[fetchAgent]: refusal()}})
  const guide = await openAgentGuide(phone, {...cameraWithAgent, pageType: 'enable'})
  await expect.poll(() => phone.requests(fetchAgent)).toHaveLength(1)
  await waitForText(guide, 'Activated')
  await press(button(guide, 'Done'))
  await waitForText(guide, getCameraName(cameraWithAgent))
  expect(await getAgentPages(phone)).toEqual([])
})
