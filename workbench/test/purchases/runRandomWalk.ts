import type {Page} from 'playwright-core'
import {inject, type TestContext} from 'vitest'
import {plugins} from '../../../tools/plugins.mjs'
import type {DeliveryMode} from '../../cloud/payment/createLedger'
import {lostRequest, lostResponse} from '../../cloud/responses'
import {waitForThrottle} from '../browserHelpers'
import {type BrowserPhone, openPhone} from '../openPhone'
import {createRandom, type Random} from './createRandom'
import {getVisibleContent, type View, type VisibleControl} from './getVisibleContent'
import {type SellingPage, sellingPages} from './sellingPages'

/** What the user saw when pressing a payment button. */
export interface PaymentTap extends Pick<View, 'text' | 'price'> {
  /** Selected offer, as named on its tab and card, or as in the ledger if the page offers no choice. */
  offer: string
}

export interface RandomWalk {
  name: string
  sellingPage: SellingPage
  phone: BrowserPhone
  taps: PaymentTap[]
  /** Text shown at the end of the walk. */
  end: string
  /** Whether the user left without waiting for the payment result. */
  hasLeftResult: boolean
  steps: string[]
  crashes: string[]
}

const payButtonIds =
  /paypal_Enter|payType\d|UpgradeIOSForChannel_continue|vipStrategyUpgrade_IOSStrategyUpgrade|vipStrategyFreeStrategy_activate/
const choices = /^(tab|radio|switch)$|selectStrategy|selectFreeStrategy|(increase|decrease)Number|channel(Up|Down)/
const continueLabels = [
  'Agree and Continue',
  'Authorize',
  'Retry',
  'Refresh',
  'Buy Now',
  'Start Free Trial',
  'Continue',
  'OK',
  'View details',
]
const approvalLabels = /^(Approve|Pay|Buy)$/
const refusalLabels = /^(Cancel|Decline|Fail)$/
/** Whether a page outside the plug-in is open that takes no payment, such as the order plug-in's. */
const isNonPaymentHostPage = ({host}: View) => host.length > 0 && !host.some(label => approvalLabels.test(label))
const isResultPage = ({text}: View) => /Successful|Payment failed|Scene Agent/.test(text)
/** Whether the result page is still waiting for the server to confirm the payment. */
const isPending = ({text}: View) => /Checking your payment|Network error/.test(text)
/**
 * Server method that returns the retention offer. The walk waits for its response before going back, so that the offer
 * can appear.
 */
const RETENTION_OFFER_METHOD = 'vas.activity.GetGoodsRetainPopupPromote'

/** Global in the phone's page: what the user saw at the last press. */
declare let pressed: View | undefined

/** Timeout in milliseconds for a click. It's short, so that the walk doesn't wait for an element that is covered. */
const CLICK_TIMEOUT_MS = 3000 * inject('pace')

/** Maximum number of checks in a walk. Each takes 100 ms, or longer on a slow machine. */
const MAX_CHECKS = 1000
/** Number of checks without any change after which a walk ends. */
const MAX_IDLE_CHECKS = 120

/**
 * Makes the server lose the next response of a random method. Half of the time, the server still carries out the
 * request. Returns a description for the log.
 */
async function loseNextResponse(phone: BrowserPhone, random: Random): Promise<string> {
  const method = random.oneOf([
    'strategy.order.CreateOrder',
    'strategy.order.CreatePayment',
    'strategy.order.CloudStorageOrderCancel',
    'strategy.pay.CloudStoragePaypalConfirm',
    'strategy.pay.GetPayResult',
    'vas.protect.GetStrategyInfo',
  ])
  const isCarriedOut = random.chance(50)
  await phone.cloud({nextAnswers: {[method]: isCarriedOut ? lostResponse : lostRequest}})
  return `(lost response to ${method}${isCarriedOut ? ', carried out' : ''})`
}

/** Restarts the app and opens the page again, which may close at once if its plan has been bought. */
async function restartApp(page: Page, {component, params}: SellingPage) {
  await page.reload()
  await page.evaluate(([module, component, params]) => void phone.open(module, component, params), [
    plugins.planstore.moduleKey,
    component,
    params,
  ] as const)
}

/** Simulates a user who browses a selling page, then pays or cancels, while the server is slow and loses responses. */
export async function runRandomWalk(seed: number, test: TestContext): Promise<RandomWalk> {
  const random = createRandom(seed)
  const system = seed % 2 ? 'ios' : 'android'
  const names = Object.keys(sellingPages[system])
  const name = names[Math.floor(seed / 2) % names.length] as string
  const sellingPage = sellingPages[system][name] as SellingPage
  const phone = await openPhone({system}, test)
  const {page} = phone
  const notePresses = `
    window.lookAround = ${getVisibleContent}
    addEventListener('pointerdown', () => { parent.pressed = parent.lookAround() }, true)`
  await page.addInitScript(notePresses)
  await page.evaluate(notePresses)
  await phone.open('planstore', sellingPage.component, sellingPage.params)
  const taps: PaymentTap[] = []
  const steps: string[] = []
  const crashes: string[] = []
  page.on('pageerror', failure => crashes.push(String(failure)))
  await phone.cloud({delayMs: random.oneOf([0, 100, 600])})
  const deliver = (delivery: DeliveryMode) => phone.callCloud('workbench.ledger.Set', {delivery})

  let looks = sellingPage.hasRetentionOffer ? 0 : random.below(4)
  let hasLeft = !sellingPage.hasRetentionOffer
  let offer = sellingPage.fixedGoods ?? ''
  /**
   * Whether the user leaves before the payment result. Never after a retention offer, because the page behind it sells
   * a different one.
   */
  let isImpatient = !sellingPage.hasRetentionOffer && random.chance(50)
  // Keep the plan undelivered until an impatient user has left.
  await deliver(isImpatient ? 'never' : random.oneOf(['atOnce', 'later']))
  let triesAgain = sellingPage.hasRetentionOffer ? 0 : random.below(3)
  let hasLeftResult = false
  /** Tap that started the last payment that was approved, or whose payment page was closed without an answer. */
  let approved: PaymentTap | undefined
  /** Order whose payment page was closed without an answer. The provider may still charge for it. */
  let unansweredOrder: string | undefined

  /** Presses an element and returns what the user saw at that moment, or undefined if it couldn't be pressed. */
  async function pressOn({text, id, selector}: VisibleControl): Promise<View | undefined> {
    await page.evaluate(() => {
      pressed = undefined
    })
    try {
      // Use the element handle, because a locator would wait for the element if it has gone.
      const [thing] = await page.frameLocator('iframe').last().locator(selector).elementHandles()
      await thing?.evaluate(waitForThrottle)
      await thing?.click({timeout: CLICK_TIMEOUT_MS})
    } catch {
      // The element has gone or is covered.
    }
    const seen = await page.evaluate(() => pressed)
    if (seen) steps.push(text.split('\n')[0] || id)
    return seen
  }

  /** Remembers the selected offer while it's visible. Later it may be behind the payment sheet or scrolled away. */
  function noteOffer({controls}: View) {
    const chosen = controls.filter(({isChosen, role}) => isChosen && role !== 'checkbox')
    if (!sellingPage.fixedGoods && chosen.some(({role}) => role !== 'tab'))
      offer = chosen.map(({text}) => text).join('\n')
  }

  /** Does what a user might do next, if there is anything to do. */
  async function step({host, controls}: View) {
    const [answer] = host.filter(label => (random.chance(80) ? approvalLabels : refusalLabels).test(label))
    if (answer && !sellingPage.hasRetentionOffer && random.chance(15)) {
      steps.push('(closed the payment page)')
      hasLeftResult = true
      approved = taps.at(-1)
      const order = (await phone.ledger()).orders.at(-1)
      // PayPal never charges without confirmation, so no late charge is possible.
      if (order?.payAppId !== '1') unansweredOrder = order?.orderNo
      await phone.back()
    } else if (answer) {
      steps.push(answer)
      if (approvalLabels.test(answer)) approved = taps.at(-1)
      await phone.choose(answer)
    }
    if (host.length) return

    const payButtons = controls.filter(({id}) => payButtonIds.test(id))
    const others = controls.filter(({id, role, isChosen}) => !isChosen && (choices.test(role) || choices.test(id)))
    const cameras = controls.filter(({role, text}) => role === 'checkbox' && text.startsWith('Camera'))
    const [back] = controls.filter(({id}) => id.includes('header-back'))
    const [continueButton] = continueLabels.flatMap(text => controls.filter(thing => thing.text === text))

    if (cameras.length && !cameras.some(({isChosen}) => isChosen)) await pressOn(random.oneOf(cameras))
    else if (others.length && looks-- > 0) await pressOn(random.oneOf(others))
    else if (payButtons.length && !hasLeft && back) {
      const hasLoadedOffer = async () =>
        (await phone.requests(RETENTION_OFFER_METHOD)).some(({status}) => status === 200)
      await test.expect.poll(hasLoadedOffer).toBe(true)
      hasLeft = true
      await pressOn(back)
    } else if (payButtons.length) {
      if (random.chance(25)) steps.push(await loseNextResponse(phone, random))
      const seen = await pressOn(random.oneOf(payButtons))
      if (!seen) return
      noteOffer(seen)
      taps.push({offer, text: seen.text, price: seen.price})
    } else if (continueButton) await pressOn(continueButton)
    else if (!taps.length) {
      // Scroll down, because the buy button may not be visible yet.
      await page.mouse.move(200, 400)
      await page.mouse.wheel(0, 100)
    }
  }

  /** Goes back or restarts the app before the payment result. The user must not be charged again afterwards. */
  async function leaveEarly() {
    isImpatient = false
    hasLeftResult = true
    const ends = random.chance(40)
    steps.push(ends ? '(restarted the app)' : '(went back)')
    if (ends) await restartApp(page, sellingPage)
    else await phone.back()
    await deliver('atOnce')
    const {orders} = await phone.ledger()
    for (const {transactionId} of orders)
      if (transactionId) await phone.callCloud('strategy.pay.GetTxOrderInfo', {thirdTxnId: transactionId})
  }

  let view = await page.evaluate(getVisibleContent)
  let last = {sight: '', at: 0}
  for (let look = 0; look < MAX_CHECKS && look < last.at + MAX_IDLE_CHECKS && !isResultPage(view); look++) {
    noteOffer(view)
    if (isPending(view) && isImpatient) await leaveEarly()
    else if (!isNonPaymentHostPage(view)) await step(view)
    else if (triesAgain-- > 0) {
      steps.push('(closed another page)')
      await phone.back()
    } else break
    const sight = `${steps.length} ${view.text}`
    if (sight !== last.sight) last = {sight, at: look}
    await page.waitForTimeout(100)
    const containers = await phone.containers()
    if (!containers.length) break
    view = await page.evaluate(getVisibleContent)
  }
  if (unansweredOrder) {
    const latePayment = {orderNo: unansweredOrder, transactionId: 'late', delivery: 'atOnce'}
    await phone.callCloud('workbench.ledger.Pay', latePayment)
  }
  return {
    name: `${seed}: ${name}, ${system}`,
    sellingPage,
    phone,
    taps: approved ? [approved] : taps,
    end: view.text,
    hasLeftResult,
    steps,
    crashes,
  }
}
