import {test} from 'vitest'
import {plugins} from '../../../tools/plugins.mjs'
import type {Workbench} from '../../page/workbench'
import {press} from '../browserHelpers'
import {openPhone} from '../openPhone'
import {findVisible, getOffSwitchSelector} from './findVisible'
import type {LaunchArgs} from './types'

declare const workbench: Workbench

const {scenes, agent, planstore} = plugins
const camera = {deviceId: 'd1', channelId: '0', productId: 'p-camera'}

interface UserTask {
  name: string
  page: LaunchArgs
  /** Controls that lead to the goal, last step first. The test keeps pressing the first one that is visible. */
  controls: string[]
  /** What the screen shows in a final state, mapped to what the server's response must contain exactly once. */
  finalStates: Record<string, RegExp>
  question: [method: string, data: object]
}

const userTasks: UserTask[] = [
  {
    name: 'a scene is run',
    page: [scenes.moduleKey, 'Home', {subIndex: 1}],
    controls: ['Good night: Start', 'Refresh'],
    finalStates: {'role=img[name="Performed"]': /"sceneName":"Good night"/g},
    question: ['iot.smart.GetSmartSceneLog', {familyId: '1001', limit: 1}],
  },
  {
    name: 'the agent answers',
    page: [agent.moduleKey, 'MVAgentPage'],
    controls: ['Retry', 'Hello! What can you do?', 'Help'],
    finalStates: {'Hello! What can I do for you?': /Hello! What can I do for you\?/g},
    question: ['ai.agent.queryHistory', {pageSize: 1}],
  },
  {
    name: 'a plan is bought',
    page: [planstore.moduleKey, 'vipStrategyGoods', {...camera, deviceId: 'c1', enter_from: 'test'}],
    controls: ['Approve', 'Agree and Continue', 'Retry', 'OK', 'data-testid=paypal_Enter', 'View details', 'Refresh'],
    // If an order's response is lost, the retry leads to the order plug-in's page, where the order may still be unpaid.
    finalStates: {'Purchase Successful': /"charges":1\b/g, 'vas-order-oversea/VasOrderDetail': /"charges":[01]\b/g},
    question: ['workbench.ledger.Get', {}],
  },
  {
    name: 'a setting is switched off',
    page: [planstore.moduleKey, 'vipStrategySetting', camera],
    controls: ['Refresh', 'role=switch[name="Smart Alert Filter"][checked=true]'],
    finalStates: {[getOffSwitchSelector('Smart Alert Filter')]: /"messagePushFilter":"off"/g},
    question: ['vas.protect.DeviceSwitchGet', camera],
  },
]

/** Makes the network bad: responses are slow, every fifth is lost, and the phone is offline for one second in four. */
function simulateBadNetwork() {
  void phone.cloud({delayMs: 400, loseEvery: 5})
  let seconds = 0
  setInterval(() => phone.set({network: ++seconds % 4 ? 'WiFi' : 'none'}), 1000)
}

const fetchResponse = async ([method, data]: UserTask['question']) => {
  await phone.cloud({delayMs: 0, loseEvery: 0})
  return JSON.stringify(await workbench.phone.callCloud(method, data))
}

test.concurrent.for(userTasks.map(errand => [errand.name, errand] as const))(
  'on a bad network, %s',
  async ([, {page: opening, controls, finalStates, question}], context) => {
    const {page, screen} = await openPhone({system: 'android'}, context)
    await page.evaluate(simulateBadNetwork)
    await page.evaluate(opening => phone.open(...opening), opening)

    /** Presses the next control or, in a final state, returns what the server's response must contain. */
    async function goOn(): Promise<RegExp | undefined> {
      const places = [page, await screen()]
      const all = (name: string) => places.map(place => findVisible(place, name).last())
      for (const [end, words] of Object.entries(finalStates))
        for (const sight of all(end)) if (await sight.isVisible()) return words
      for (const thing of controls.flatMap(all)) {
        // The press fails if the control is covered or has just disappeared. Then try the next one.
        const isPressed =
          (await thing.isVisible()) &&
          (await press(thing).then(
            () => true,
            () => false,
          ))
        if (isPressed) break
      }
      return undefined
    }
    page.setDefaultTimeout(3000)
    let words: RegExp | undefined
    const isOver = async () => {
      words = await goOn().catch(() => undefined)
      return words !== undefined
    }
    await context.expect.poll(isOver, {interval: 500}).toBe(true)
    const answer = await page.evaluate(fetchResponse, question)
    context.expect(answer.match(words ?? /^/), answer).toHaveLength(1)
  },
)
