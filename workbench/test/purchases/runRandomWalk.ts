import {inject, type TestContext} from 'vitest'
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

/** `payAppId` of orders that are paid with PayPal. */
const PAYPAL = '1'

const payButtonIds =
  /paypal_Enter|payType\d|UpgradeIOSForChannel_continue|vipStrategyUpgrade_IOSStrategyUpgrade|vipStrategyFreeStrategy_activate/
/** Whether a control changes what is selected. */
const isChoice = ({role, id}: VisibleControl) =>
  ['tab', 'radio', 'switch'].includes(role) ||
  /selectStrategy|selectFreeStrategy|(increase|decrease)Number|channel(Up|Down)/.test(id)
/** Buttons that lead on, the most important first. */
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
/** Whether a payment provider's page is open, such as the App Store. */
const isPaymentPage = ({host}: View) => host.some(label => approvalLabels.test(label))
/** Whether another page outside the plug-in is open, such as the order plug-in's. */
const isOtherHostPage = (view: View) => view.host.length > 0 && !isPaymentPage(view)
const isResultPage = ({text}: View) => /Successful|Payment failed|Scene Agent/.test(text)
/** Whether the result page is still waiting for the server to confirm the payment. */
const isPending = ({text}: View) => /Checking your payment|Network error/.test(text)
/**
 * Server method that returns the retention offer. The walk waits for its response before going back, so that the offer
 * can appear.
 */
const RETENTION_OFFER_METHOD = 'vas.activity.GetGoodsRetainPopupPromote'

/** Global in the phone's page: what the user saw at the last press. */
declare let viewAtPress: View | undefined

/** Script for the phone's page and its frames, which sets `viewAtPress` before the page reacts to a press. */
const recordPresses = `
  window.getVisibleContent = ${getVisibleContent}
  addEventListener('pointerdown', () => { parent.viewAtPress = parent.getVisibleContent() }, true)`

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
async function restartApp(phone: BrowserPhone, {component, params}: SellingPage) {
  await phone.page.reload()
  await phone.launch('planstore', component, params)
}

/** Simulates a user who browses a selling page, then pays or cancels, while the server is slow and loses responses. */
export async function runRandomWalk(seed: number, test: TestContext): Promise<RandomWalk> {
  const random = createRandom(seed)
  const system = seed % 2 ? 'ios' : 'android'
  const names = Object.keys(sellingPages[system])
  const name = names[Math.floor(seed / 2) % names.length] as string
  const sellingPage = sellingPages[system][name] as SellingPage
  const {hasRetentionOffer = false, fixedGoods} = sellingPage

  const phone = await openPhone({system}, test)
  const {page} = phone
  await page.addInitScript(recordPresses)
  await page.evaluate(recordPresses)
  await phone.open('planstore', sellingPage.component, sellingPage.params)
  const crashes: string[] = []
  page.on('pageerror', failure => crashes.push(String(failure)))
  await phone.cloud({delayMs: random.oneOf([0, 100, 600])})
  const setDelivery = (delivery: DeliveryMode) => phone.callCloud('workbench.ledger.Set', {delivery})

  // What the user plans to do. If the page has a retention offer, they only go back to see it, and buy it. They stay
  // until the result, because the page behind the offer sells something else.
  /** How many other options the user still tries before paying. */
  let remainingChoices = hasRetentionOffer ? 0 : random.below(4)
  /** Whether the user still has to go back to see the retention offer. */
  let wantsRetentionOffer = hasRetentionOffer
  /** Whether the user leaves before the payment result. */
  let isImpatient = !hasRetentionOffer && random.chance(50)
  /** How often the user still returns from other pages of the host app. */
  let remainingReturns = hasRetentionOffer ? 0 : random.below(3)
  // Keep the plan undelivered until an impatient user has left.
  await setDelivery(isImpatient ? 'never' : random.oneOf(['atOnce', 'later']))

  // What has happened so far.
  const steps: string[] = []
  const taps: PaymentTap[] = []
  let offer = fixedGoods ?? ''
  let hasLeftResult = false
  /** Tap that started the last payment that was approved, or whose payment page was closed without an answer. */
  let approvedTap: PaymentTap | undefined
  /** Order whose payment page was closed without an answer. The provider may still charge for it. */
  let unansweredOrder: string | undefined

  /** Presses an element and returns what the user saw at that moment, or undefined if it couldn't be pressed. */
  async function pressControl({text, id, selector}: VisibleControl): Promise<View | undefined> {
    await page.evaluate(() => {
      viewAtPress = undefined
    })
    try {
      // Use the element handle, because a locator would wait for the element if it has gone.
      const [element] = await page.frameLocator('iframe').last().locator(selector).elementHandles()
      await element?.evaluate(waitForThrottle)
      await element?.click({timeout: CLICK_TIMEOUT_MS})
    } catch {
      // The element has gone or is covered.
    }
    const view = await page.evaluate(() => viewAtPress)
    if (view) steps.push(text.split('\n')[0] || id)
    return view
  }

  /** Remembers the selected offer while it's visible. Later it may be behind the payment sheet or scrolled away. */
  function rememberOffer({controls}: View) {
    const selected = controls.filter(({isChosen, role}) => isChosen && role !== 'checkbox')
    const isOfferVisible = selected.some(({role}) => role !== 'tab')
    if (!fixedGoods && isOfferVisible) offer = selected.map(({text}) => text).join('\n')
  }

  /** Approves or refuses the payment, or closes the payment provider's page. */
  async function answerPaymentPage({host}: View) {
    const labels = random.chance(90) ? approvalLabels : refusalLabels
    const answer = host.find(label => labels.test(label))
    if (!answer) return
    if (!hasRetentionOffer && random.chance(15)) {
      steps.push('(closed the payment page)')
      hasLeftResult = true
      approvedTap = taps.at(-1)
      const {orders} = await phone.ledger()
      const order = orders.at(-1)
      // PayPal never charges without confirmation, so no late charge is possible.
      if (order?.payAppId !== PAYPAL) unansweredOrder = order?.orderNo
      await phone.back()
      return
    }
    steps.push(answer)
    if (labels === approvalLabels) approvedTap = taps.at(-1)
    await phone.choose(answer)
  }

  /** Goes back from the selling page, once the server has sent the retention offer that appears then. */
  async function openRetentionOffer(backButton: VisibleControl) {
    const hasLoadedOffer = async () => {
      const requests = await phone.requests(RETENTION_OFFER_METHOD)
      return requests.some(({status}) => status === 200)
    }
    await test.expect.poll(hasLoadedOffer).toBe(true)
    wantsRetentionOffer = false
    await pressControl(backButton)
  }

  async function pay(payButtons: VisibleControl[]) {
    if (random.chance(25)) steps.push(await loseNextResponse(phone, random))
    const view = await pressControl(random.oneOf(payButtons))
    if (!view) return
    rememberOffer(view)
    taps.push({offer, text: view.text, price: view.price})
  }

  /** Does what a user might do next in the plan store, if there is anything to do. */
  async function continueInStore({controls}: View) {
    const payButtons = controls.filter(({id}) => payButtonIds.test(id))
    const choices = controls.filter(control => isChoice(control) && !control.isChosen)
    const cameras = controls.filter(({role, text}) => role === 'checkbox' && text.startsWith('Camera'))
    const needsCamera = cameras.length > 0 && !cameras.some(({isChosen}) => isChosen)
    const backButton = controls.find(({id}) => id.includes('header-back'))
    const [continueButton] = continueLabels.flatMap(label => controls.filter(({text}) => text === label))

    if (needsCamera) await pressControl(random.oneOf(cameras))
    else if (choices.length > 0 && remainingChoices > 0) {
      remainingChoices--
      await pressControl(random.oneOf(choices))
    } else if (payButtons.length > 0 && wantsRetentionOffer && backButton) await openRetentionOffer(backButton)
    else if (payButtons.length > 0) await pay(payButtons)
    else if (continueButton) await pressControl(continueButton)
    else if (taps.length === 0) {
      // Scroll down, because the buy button may not be visible yet.
      await page.mouse.move(200, 400)
      await page.mouse.wheel(0, 100)
    }
  }

  /** Goes back or restarts the app before the payment result. The user must not be charged again afterwards. */
  async function leaveEarly() {
    isImpatient = false
    hasLeftResult = true
    if (random.chance(40)) {
      steps.push('(restarted the app)')
      await restartApp(phone, sellingPage)
    } else {
      steps.push('(went back)')
      await phone.back()
    }
    await setDelivery('atOnce')
    const {orders} = await phone.ledger()
    for (const {transactionId} of orders)
      if (transactionId) await phone.callCloud('strategy.pay.GetTxOrderInfo', {thirdTxnId: transactionId})
  }

  let view = await page.evaluate(getVisibleContent)
  let lastProgress = ''
  let idleChecks = 0
  for (let check = 0; check < MAX_CHECKS && idleChecks < MAX_IDLE_CHECKS; check++) {
    if (isResultPage(view)) break
    rememberOffer(view)
    if (isPending(view) && isImpatient) await leaveEarly()
    else if (isPaymentPage(view)) await answerPaymentPage(view)
    else if (!isOtherHostPage(view)) await continueInStore(view)
    else if (remainingReturns > 0) {
      remainingReturns--
      steps.push('(closed another page)')
      await phone.back()
    } else break

    const progress = `${steps.length} ${view.text}`
    idleChecks = progress === lastProgress ? idleChecks + 1 : 0
    lastProgress = progress
    await page.waitForTimeout(100)
    const containers = await phone.containers()
    if (containers.length === 0) break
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
    taps: approvedTap ? [approvedTap] : taps,
    end: view.text,
    hasLeftResult,
    steps,
    crashes,
  }
}
