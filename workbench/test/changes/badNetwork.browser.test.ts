import {test} from 'vitest'
import {plugins} from '../../../tools/plugins.mjs'
import type {Workbench} from '../../page/workbench'
import {press} from '../journey'
import {openPhone} from '../openPhone'
import {find, off} from './find'
import type {Opening} from './types'

declare const workbench: Workbench

const {scenes, agent, planstore} = plugins
const camera = {deviceId: 'd1', channelId: '0', productId: 'p-camera'}

interface Errand {
  name: string
  page: Opening
  /** Controls that lead to the goal, last step first. The test keeps pressing the first one that is visible. */
  ways: string[]
  /** Possible final states: what the screen shows, and what the server's response must then contain exactly once. */
  ends: Record<string, RegExp>
  question: [method: string, data: object]
}

const errands: Errand[] = [
  {
    name: 'a scene is run',
    page: [scenes.moduleKey, 'Home', {subIndex: 1}],
    ways: ['Good night: Start', 'Refresh'],
    ends: {'role=img[name="Performed"]': /"sceneName":"Good night"/g},
    question: ['iot.smart.GetSmartSceneLog', {familyId: '1001', limit: 1}],
  },
  {
    name: 'the agent answers',
    page: [agent.moduleKey, 'MVAgentPage'],
    ways: ['Retry', 'hello', 'Devices'],
    ends: {'Hello! What can I do for you?': /Hello! What can I do for you\?/g},
    question: ['ai.agent.queryHistory', {pageSize: 1}],
  },
  {
    name: 'a plan is bought',
    page: [planstore.moduleKey, 'vipStrategyGoods', {...camera, deviceId: 'c1', enter_from: 'test'}],
    ways: ['Approve', 'Agree and Continue', 'Retry', 'OK', 'data-testid=paypal_Enter', 'View details', 'Refresh'],
    // If the response for an order was lost, the host's order page opens, whether the order is paid or not.
    ends: {'Purchase Successful': /"charges":1\b/g, 'vas-order-oversea/VasOrderDetail': /"charges":[01]\b/g},
    question: ['workbench.ledger.Get', {}],
  },
  {
    name: 'a setting is switched off',
    page: [planstore.moduleKey, 'vipStrategySetting', camera],
    ways: ['Refresh', 'role=switch[name="Smart Alert Filter"][checked=true]'],
    ends: {[off('Smart Alert Filter')]: /"messagePushFilter":"off"/g},
    question: ['vas.protect.DeviceSwitchGet', camera],
  },
]

/** Makes the network bad: responses are slow, every fifth is lost, and the phone is offline for one second in four. */
function worsen() {
  void phone.cloud({delayMs: 400, loseEvery: 5})
  let seconds = 0
  setInterval(() => phone.set({network: ++seconds % 4 ? 'WiFi' : 'none'}), 1000)
}

const ask = async ([method, data]: Errand['question']) => {
  await phone.cloud({delayMs: 0, loseEvery: 0})
  return JSON.stringify(await workbench.phone.askCloud(method, data))
}

test.concurrent.for(errands.map(errand => [errand.name, errand] as const))(
  'on a bad network, %s',
  async ([, {page: opening, ways, ends, question}], context) => {
    const {page, front} = await openPhone('?system=android', context)
    await page.evaluate(worsen)
    await page.evaluate(opening => phone.open(...opening), opening)

    /** Presses the next control, or returns the expected response text if a final state is visible. */
    async function goOn(): Promise<RegExp | undefined> {
      const places = [page.mainFrame(), await front()]
      const all = (name: string) => places.map(place => find(place, name).last())
      for (const [end, words] of Object.entries(ends))
        for (const sight of all(end)) if (await sight.isVisible()) return words
      for (const thing of ways.flatMap(all)) {
        // The control may be covered, or may have gone since it was checked.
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
    const answer = await page.evaluate(ask, question)
    context.expect(answer.match(words ?? /^/), answer).toHaveLength(1)
  },
)
