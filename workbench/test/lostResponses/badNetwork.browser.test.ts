import {HomeTab} from '@app/scenes/core/homeTab'
import type {Locator} from 'playwright-core'
import {test} from 'vitest'
import {sampleCameras} from '../../cloud/household/sampleCameras'
import {press} from '../browserHelpers'
import {openPhone} from '../openPhone'
import {findVisible, getOffSwitchSelector} from './findVisible'
import type {LaunchArgs} from './types'

/** What a user does. Controls and final states are texts, labels or selectors for `findVisible`. */
interface UserTask {
  page: LaunchArgs
  /** Controls that lead to the goal, last step first. The test keeps pressing the first one that is visible. */
  controls: string[]
  /** What the screen may show in the end, mapped to what the server's data must then contain exactly once. */
  finalStates: Record<string, RegExp>
  /** Request for the server's data. */
  request: [method: string, data: object]
}

const userTasks: Record<string, UserTask> = {
  'a scene is run': {
    page: ['scenes', 'Home', {subIndex: HomeTab.MyScenes}],
    controls: ['Good night: Start', 'Refresh'],
    finalStates: {'role=img[name="Performed"]': /"sceneName":"Good night"/g},
    request: ['iot.smart.GetSmartSceneLog', {familyId: '1001', limit: 1}],
  },
  'the agent answers': {
    page: ['agent', 'MVAgentPage'],
    controls: ['Retry', 'Hello! What can you do?', 'Help'],
    finalStates: {'Hello! What can I do for you?': /Hello! What can I do for you\?/g},
    request: ['ai.agent.queryHistory', {pageSize: 1}],
  },
  'a plan is bought': {
    page: ['planstore', 'vipStrategyGoods', {...sampleCameras.withoutPlan, enter_from: 'test'}],
    controls: ['Approve', 'Agree and Continue', 'Retry', 'OK', 'data-testid=paypal_Enter', 'View details', 'Refresh'],
    // If an order's response is lost, the retry leads to the order plug-in's page, where the order may still be unpaid.
    finalStates: {'Purchase Successful': /"charges":1\b/g, 'vas-order-oversea/VasOrderDetail': /"charges":[01]\b/g},
    request: ['workbench.ledger.Get', {}],
  },
  'a setting is switched off': {
    page: ['planstore', 'vipStrategySetting', sampleCameras.frontDoor],
    controls: ['Refresh', 'role=switch[name="Smart Alert Filter"][checked=true]'],
    finalStates: {[getOffSwitchSelector('Smart Alert Filter')]: /"messagePushFilter":"off"/g},
    request: ['vas.protect.DeviceSwitchGet', sampleCameras.frontDoor],
  },
}

/** Runs in the phone's page. Takes the phone offline for one second in four. */
function interruptNetwork() {
  let seconds = 0
  setInterval(() => {
    seconds++
    phone.set({network: seconds % 4 === 0 ? 'none' : 'WiFi'})
  }, 1000)
}

/** Presses a control. Returns false if it is missing or covered, or has just disappeared. */
async function tryToPress(control: Locator): Promise<boolean> {
  if (!(await control.isVisible())) return false
  return press(control).then(
    () => true,
    () => false,
  )
}

test.concurrent.for(Object.entries(userTasks))('on a bad network, %s', async ([, task], context) => {
  const phone = await openPhone({system: 'android'}, context)
  // Responses are slow, and every fifth is lost.
  await phone.cloud({delayMs: 400, loseEvery: 5})
  await phone.page.evaluate(interruptNetwork)
  await phone.launch(...task.page)
  phone.page.setDefaultTimeout(3000)

  /** Returns the final state that the screen shows. If there is none yet, presses a control and returns its name. */
  async function takeStep(): Promise<string> {
    // The host app's pages, such as the one of PayPal, and the plug-in in front, which has an iframe of its own.
    const places = [phone.page, await phone.screen()]
    const findInAll = (name: string) => places.map(place => findVisible(place, name).last())
    for (const state of Object.keys(task.finalStates)) {
      for (const element of findInAll(state)) if (await element.isVisible()) return state
    }
    for (const name of task.controls) {
      for (const control of findInAll(name)) if (await tryToPress(control)) return `pressed "${name}"`
    }
    return 'found nothing to press'
  }
  let lastStep = ''
  const takeNextStep = async () => {
    // A step fails if the plug-in shows nothing at the moment.
    lastStep = await takeStep().catch(String)
    return lastStep
  }
  await context.expect.poll(takeNextStep, {interval: 500}).toBeOneOf(Object.keys(task.finalStates))

  await phone.cloud({delayMs: 0, loseEvery: 0})
  const data = JSON.stringify(await phone.callCloud(...task.request))
  const expectedData = task.finalStates[lastStep]
  context.expect(data.match(expectedData as RegExp), data).toHaveLength(1)
})
