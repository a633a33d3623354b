import {inject, type TestContext} from 'vitest'
import {payAppIds} from '../../cloud/payment/payAppIds'
import {lostRequest, lostResponse} from '../../cloud/responses'
import {waitForThrottle} from '../browserHelpers'
import {type BrowserPhone, openPhone} from '../openPhone'
import {createRandom, type Random} from './createRandom'
import {getVisibleContent, type View, type VisibleControl} from './getVisibleContent'
import {
  approvalLabels,
  findStoreControls,
  isOtherHostPage,
  isPaymentPage,
  isPending,
  isResultPage,
  refusalLabels,
} from './recognizeView'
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
  /** Tap that led to the last purchase, if there was one. */
  tap: PaymentTap | undefined
  /** Text shown at the end of the walk. */
  end: string
  /** Whether the user left without waiting for the payment result. */
  hasLeftResult: boolean
  steps: string[]
  crashes: string[]
}

/** What the user still wants to do. */
interface Intentions {
  /** How many other options the user tries before paying. */
  remainingChoices: number
  /** Whether the user goes back to see the retention offer. */
  wantsRetentionOffer: boolean
  /** Whether the user leaves before the payment result. */
  isImpatient: boolean
  /** How often the user returns from other pages of the host app. */
  remainingReturns: number
}

/** Walk in progress. */
interface WalkState extends Intentions, Pick<RandomWalk, 'phone' | 'sellingPage' | 'steps' | 'hasLeftResult'> {
  random: Random
  expect: TestContext['expect']
  /** Offer that was selected when it was last visible. */
  offer: string
  lastTap?: PaymentTap
  /** Last tap that the provider may charge for: the user approved the payment, or closed its page without an answer. */
  chargeableTap?: PaymentTap
  /** Order whose payment page was closed without an answer. The provider charges for it after the walk. */
  unansweredOrder?: string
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
  await page.addInitScript(recordPresses)
  await page.evaluate(recordPresses)
  await phone.open('planstore', sellingPage.component, sellingPage.params)
  const crashes: string[] = []
  page.on('pageerror', failure => crashes.push(String(failure)))
  await phone.cloud({delayMs: random.oneOf([0, 100, 600])})

  const walk: WalkState = {
    phone,
    sellingPage,
    random,
    expect: test.expect,
    ...chooseIntentions(random, sellingPage),
    steps: [],
    offer: sellingPage.fixedGoods ?? '',
    hasLeftResult: false,
  }
  // Keep the plan undelivered until an impatient user has left.
  const delivery = walk.isImpatient ? 'never' : random.oneOf(['atOnce', 'later'])
  await phone.callCloud('workbench.ledger.Set', {delivery})
  const end = await walkToEnd(walk)

  const {steps, hasLeftResult, lastTap, chargeableTap, unansweredOrder} = walk
  if (unansweredOrder) {
    const latePayment = {orderNo: unansweredOrder, transactionId: 'late', delivery: 'atOnce'}
    await phone.callCloud('workbench.ledger.Pay', latePayment)
  }
  // Without a chargeable tap, no order should be paid. If one is, check it against the last tap.
  const tap = chargeableTap ?? lastTap
  return {name: `${seed}: ${name}, ${system}`, sellingPage, phone, tap, end, hasLeftResult, steps, crashes}
}

function chooseIntentions(random: Random, {hasRetentionOffer}: SellingPage): Intentions {
  // If the page has a retention offer, the user only goes back to see it, and buys it. They stay until the result,
  // because the page behind the offer sells something else.
  if (hasRetentionOffer)
    return {remainingChoices: 0, wantsRetentionOffer: true, isImpatient: false, remainingReturns: 0}
  return {
    remainingChoices: random.below(4),
    wantsRetentionOffer: false,
    isImpatient: random.chance(50),
    remainingReturns: random.below(3),
  }
}

/** Maximum number of checks in a walk. Each takes 100 ms, or longer on a slow machine. */
const MAX_CHECKS = 1000
/** Number of checks without any change after which a walk ends. */
const MAX_IDLE_CHECKS = 120

/** Looks at the screen and reacts to it, until there's a result or nothing left to do. Returns the last text shown. */
async function walkToEnd(walk: WalkState): Promise<string> {
  const {phone, steps} = walk
  let view = await phone.page.evaluate(getVisibleContent)
  let lastProgress = ''
  let idleChecks = 0
  for (let check = 0; check < MAX_CHECKS && idleChecks < MAX_IDLE_CHECKS; check++) {
    if (isResultPage(view)) break
    rememberOffer(walk, view)
    if (isPending(view) && walk.isImpatient) await leaveEarly(walk)
    else if (isPaymentPage(view)) await answerPaymentPage(walk, view)
    else if (!isOtherHostPage(view)) await continueInStore(walk, view)
    else if (walk.remainingReturns > 0) {
      walk.remainingReturns--
      steps.push('(closed another page)')
      await phone.back()
    } else break

    const progress = `${steps.length} ${view.text}`
    idleChecks = progress === lastProgress ? idleChecks + 1 : 0
    lastProgress = progress
    await phone.page.waitForTimeout(100)
    const containers = await phone.containers()
    if (containers.length === 0) break
    view = await phone.page.evaluate(getVisibleContent)
  }
  return view.text
}

/** Remembers the selected offer while it's visible. Later it may be behind the payment sheet or scrolled away. */
function rememberOffer(walk: WalkState, {controls}: View) {
  if (walk.sellingPage.fixedGoods) return
  const selected = controls.filter(({isChosen, role}) => isChosen && role !== 'checkbox')
  const isOfferVisible = selected.some(({role}) => role !== 'tab')
  if (isOfferVisible) walk.offer = selected.map(({text}) => text).join('\n')
}

/** Goes back or restarts the app before the payment result. The user must not be charged again afterwards. */
async function leaveEarly(walk: WalkState) {
  const {phone, random, sellingPage, steps} = walk
  walk.isImpatient = false
  walk.hasLeftResult = true
  if (random.chance(40)) {
    steps.push('(restarted the app)')
    await phone.page.reload()
    // The page may close at once if its plan has been bought.
    await phone.launch('planstore', sellingPage.component, sellingPage.params)
  } else {
    steps.push('(went back)')
    await phone.back()
  }
  await deliverHeldOrders(phone)
}

/** Delivers the paid orders that the server has held back, and from now on every order at once. */
async function deliverHeldOrders(phone: BrowserPhone) {
  await phone.callCloud('workbench.ledger.Set', {delivery: 'atOnce'})
  const orders = await phone.orders()
  for (const {transactionId} of orders) {
    // The server delivers a paid order when it's asked about its transaction.
    if (transactionId) await phone.callCloud('strategy.pay.GetTxOrderInfo', {thirdTxnId: transactionId})
  }
}

/** Approves or refuses the payment, or closes the payment provider's page. */
async function answerPaymentPage(walk: WalkState, {hostButtons}: View) {
  const {phone, random, sellingPage, steps} = walk
  const labels = random.chance(90) ? approvalLabels : refusalLabels
  const answer = hostButtons.find(label => labels.test(label))
  if (!answer) return
  if (!sellingPage.hasRetentionOffer && random.chance(15)) {
    await closePaymentPage(walk)
    return
  }
  steps.push(answer)
  if (labels === approvalLabels) walk.chargeableTap = walk.lastTap
  await phone.choose(answer)
}

async function closePaymentPage(walk: WalkState) {
  const {phone, steps} = walk
  steps.push('(closed the payment page)')
  walk.hasLeftResult = true
  walk.chargeableTap = walk.lastTap
  const orders = await phone.orders()
  const order = orders.at(-1)
  // PayPal never charges without confirmation, so no late charge is possible.
  if (order?.payAppId !== payAppIds.paypal) walk.unansweredOrder = order?.orderNo
  await phone.back()
}

/** Does what a user might do next in the plan store, if there is anything to do. */
async function continueInStore(walk: WalkState, view: View) {
  const {phone, random} = walk
  const {requiredCameras, choices, payButtons, continueButton, backButton} = findStoreControls(view)
  if (requiredCameras.length > 0) await pressControl(walk, random.oneOf(requiredCameras))
  else if (choices.length > 0 && walk.remainingChoices > 0) {
    walk.remainingChoices--
    await pressControl(walk, random.oneOf(choices))
  } else if (payButtons.length > 0 && walk.wantsRetentionOffer && backButton) await openRetentionOffer(walk, backButton)
  else if (payButtons.length > 0) await pay(walk, payButtons)
  else if (continueButton) await pressControl(walk, continueButton)
  else if (!walk.lastTap) {
    // Scroll down, because the buy button may not be visible yet.
    await phone.page.mouse.move(200, 400)
    await phone.page.mouse.wheel(0, 100)
  }
}

/** Goes back from the selling page, once the server has sent the retention offer that appears then. */
async function openRetentionOffer(walk: WalkState, backButton: VisibleControl) {
  const hasLoadedOffer = async () => {
    const requests = await walk.phone.requests('vas.activity.GetGoodsRetainPopupPromote')
    return requests.some(({status}) => status === 200)
  }
  await walk.expect.poll(hasLoadedOffer).toBe(true)
  walk.wantsRetentionOffer = false
  await pressControl(walk, backButton)
}

async function pay(walk: WalkState, payButtons: VisibleControl[]) {
  const {phone, random, steps} = walk
  if (random.chance(25)) steps.push(await loseNextResponse(phone, random))
  const view = await pressControl(walk, random.oneOf(payButtons))
  if (!view) return
  rememberOffer(walk, view)
  walk.lastTap = {offer: walk.offer, text: view.text, price: view.price}
}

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

/** Global in the phone's page: what the user saw at the last press. */
declare let viewAtPress: View | undefined

/** Script for the phone's page and its frames, which sets `viewAtPress` before the page reacts to a press. */
const recordPresses = `
  window.getVisibleContent = ${getVisibleContent}
  addEventListener('pointerdown', () => { parent.viewAtPress = parent.getVisibleContent() }, true)`

/** Timeout in milliseconds for a click. It's short, so that the walk doesn't wait for an element that is covered. */
const CLICK_TIMEOUT_MS = 3000 * inject('pace')

/** Presses an element and returns what the user saw at that moment, or undefined if it couldn't be pressed. */
async function pressControl(walk: WalkState, {text, id, selector}: VisibleControl): Promise<View | undefined> {
  const {page} = walk.phone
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
  if (view) walk.steps.push(text.split('\n')[0] || id)
  return view
}
