import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {toast} from '@app/ui/toast'
import {getToasts} from '@app/ui/toastMessages'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {lostResponse, refusal} from '@app/workbench/cloud/responses'
import {signIn} from '@app/workbench/test/signIn'
import {afterEach, expect, test} from 'vitest'
import {confirmUse, verifyPwd} from './giftCard'

const FETCH_CARD = 'vas.pointcard.NewCardInfoGet'
const REDEEM_CARD = 'vas.pointcard.NewCardConsume'
const FETCH_PLANS = 'vas.protect.DeviceStrategyListNeutral'

const cardNo = 'AB12'
const camera = sampleCameras.withoutPlan

await initI18n({tables: planStoreTables}, 'en-US')
afterEach(() => toast.removeAll())
const getToastTexts = () => getToasts().map(({text}) => text)

test('returns the plan on a valid card', async () => {
  const phone = await signIn()
  const attributes = [{key: 'level', value: 'plus'}]
  phone.cloud({answers: {[FETCH_CARD]: {cardStatus: 'cardExistCanUse', attributes}}})
  expect(await verifyPwd(cardNo)).toMatchObject({level: 'plus'})
})

test('encrypts the card number in requests', async () => {
  const phone = await signIn()
  phone.cloud({answers: {[FETCH_CARD]: {cardStatus: 'cardExistCanUse'}, [REDEEM_CARD]: {result: 'success'}}})
  await verifyPwd(cardNo)
  await confirmUse([camera], cardNo)
  const encrypted = {data: {cardNo: expect.not.stringContaining(cardNo)}}
  expect(phone.requests(FETCH_CARD)).toMatchObject([encrypted])
  expect(phone.requests(REDEEM_CARD)).toMatchObject([encrypted])
})

test.each([
  ['an expired card', {cardStatus: 'cardExpired', message: 'This gift card has expired.'}],
  ['a status that the app does not know', {cardStatus: 'new', message: 'Network error. Please try again.'}],
])("explains why a card can't be read: %s", async (_case, {cardStatus, message}) => {
  const phone = await signIn()
  phone.cloud({answers: {[FETCH_CARD]: {cardStatus}}})
  expect(await verifyPwd(cardNo)).toBeUndefined()
  expect(getToastTexts()).toEqual([message])
})

test('returns the plan ID of a redeemed card', async () => {
  const phone = await signIn()
  phone.cloud({answers: {[REDEEM_CARD]: {result: 'success', strategyId: 7}}})
  expect(await confirmUse([camera], cardNo)).toEqual({strategyId: 7})
  expect(getToastTexts()).toEqual([])
})

test('returns a redeemed card without a plan ID if the server sends none', async () => {
  const phone = await signIn()
  phone.cloud({answers: {[REDEEM_CARD]: {result: 'success'}}})
  expect(await confirmUse([camera], cardNo)).toEqual({strategyId: undefined})
})

test.each([
  ['the response is lost', lostResponse],
  ['an earlier request has redeemed it', {result: 'cardExistAlreadyUsed'}],
])("takes the camera's newest paid plan for that of a redeemed card: %s", async (_case, answer) => {
  // IDs may be strings. The newest plan has the highest number, although "11" sorts before "8".
  const newestPaidPlan = {id: '11'}
  const olderPlan = {id: 8}
  const freePlan = {id: 12, freeFlag: true}
  const phone = await signIn()
  phone.cloud({
    answers: {
      [REDEEM_CARD]: answer,
      [FETCH_CARD]: {cardStatus: 'cardExistAlreadyUsedByCurrentUser'},
      [FETCH_PLANS]: {strategyList: [olderPlan, newestPaidPlan, freePlan]},
    },
  })
  expect(await confirmUse([camera], cardNo)).toEqual({strategyId: newestPaidPlan.id})
  expect(getToastTexts()).toEqual([])
})

test('rejects a card that another user has already redeemed', async () => {
  const phone = await signIn()
  phone.cloud({
    answers: {
      [REDEEM_CARD]: {result: 'cardExistAlreadyUsed'},
      [FETCH_CARD]: {cardStatus: 'cardExistAlreadyUsedByOtherUser'},
    },
  })
  expect(await confirmUse([camera], cardNo)).toBeUndefined()
  expect(getToastTexts()).toEqual(['This code has already been used.'])
})

test.each([
  ['a card that requires a subscription', {result: 'userNotSubscribe', message: 'You have no subscription yet.'}],
  [
    'a free card for a camera that has already had one',
    {
      result: 'deviceAlreadyUsedFreeCard',
      message: 'A free gift card has already been used for this camera. Please try another camera.',
    },
  ],
])("explains why a card can't be redeemed: %s", async (_case, {result, message}) => {
  const phone = await signIn()
  phone.cloud({answers: {[REDEEM_CARD]: {result}}})
  expect(await confirmUse([camera], cardNo)).toBeUndefined()
  expect(getToastTexts()).toEqual([message])
})

test.each([
  [
    'an unsupported camera',
    {code: 13564, message: 'Operation Failed, virove dero works with virove dero products only'},
  ],
  ['an unknown error code', {code: 13999, message: 'Operation failed. Please try again.'}],
])(
  'shows one message and rethrows the error if the server refuses to redeem a card: %s',
  async (_case, {code, message}) => {
    const phone = await signIn()
    phone.cloud({answers: {[REDEEM_CARD]: refusal(code)}})
    await expect(confirmUse([camera], cardNo)).rejects.toMatchObject({code})
    expect(getToastTexts()).toEqual([message])
  },
)
