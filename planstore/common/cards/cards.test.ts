import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {toast} from '@app/ui/toast'
import {getToasts} from '@app/ui/toastMessages'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {refusal} from '@app/workbench/cloud/responses'
import {signIn} from '@app/workbench/test/signIn'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, expect, test} from 'vitest'
import {confirmUse, verifyPwd} from './giftCard'

await initI18n({tables: planStoreTables}, 'en-US')
afterEach(() => toast.removeAll())
const getToastTexts = () => getToasts().map(({text}) => text)

test('parses the plan on a card, whatever the format of its attributes', async () => {
  const attributes = [
    {key: 'serviceTime', value: '2678400'},
    {key: 'attrList', value: '[{"rightsType": "[1]"}, null]'},
    {key: 'isNewCard', value: 'x'},
    null,
  ]
  const phone = await signIn()
  phone.cloud({answers: {'vas.pointcard.NewCardInfoGet': {cardStatus: 'cardExistCanUse', attributes, goodsId: 7}}})
  expect(await verifyPwd('AB12')).toEqual({
    serviceTime: 2678400,
    attrList: [{rightsType: [1]}],
    isNewCard: 'x',
    goodsId: 7,
    isGoodsPointCard: true,
    showStrategy: true,
  })
  expect(JSON.stringify(phone.requests())).not.toContain('AB12')
})

test.each([
  ['cardExpired', 'This gift card has expired.'],
  ['somethingNew', 'Network error. Please try again.'],
])("explains why a card can't be read: %s", async (cardStatus, message) => {
  simulatePhone().cloud({answers: {'vas.pointcard.NewCardInfoGet': {cardStatus}}})
  expect(await verifyPwd('AB12')).toBeUndefined()
  expect(getToastTexts()).toEqual([message])
})

const BY_USER = {cardStatus: 'cardExistAlreadyUsedByCurrentUser'}
const plans = {
  strategyList: [
    {id: 8, serviceTime: 1},
    {id: '11', serviceTime: 1},
    {id: 12, serviceTime: 1, freeFlag: true},
  ],
}
test.each<[string, object, unknown, string[]]>([
  ['a redeemed card', {result: 'success', strategyId: 7}, {strategyId: 7}, []],
  [
    'a card that was already redeemed by a request whose response was lost',
    {result: 'cardExistAlreadyUsed'},
    {strategyId: '11'},
    [],
  ],
  ['a redeemed card without a plan ID', {result: 'success'}, {strategyId: undefined}, []],
  ['a card that requires a subscription', {result: 'userNotSubscribe'}, undefined, ['You have no subscription yet.']],
  [
    'a free card for a camera that has already had one',
    {result: 'deviceAlreadyUsedFreeCard'},
    undefined,
    ['A free gift card has already been used for this camera. Please try another camera.'],
  ],
  ['a card refused with an unknown error code', refusal(13999), 'failed', ['Operation failed. Please try again.']],
])('returns the result and shows the message for %s', async (_case, answer, used, messages) => {
  const answers = {
    'vas.pointcard.NewCardConsume': answer,
    'vas.pointcard.NewCardInfoGet': BY_USER,
    'vas.protect.DeviceStrategyListNeutral': plans,
  }
  const phone = await signIn()
  phone.cloud({answers})
  expect(await confirmUse([sampleCameras.withoutPlan], 'AB12').catch(() => 'failed')).toEqual(used)
  expect(getToastTexts()).toEqual(messages)
})

test('rejects a card that another user has already redeemed', async () => {
  const answers = {
    'vas.pointcard.NewCardConsume': {result: 'cardExistAlreadyUsed'},
    'vas.pointcard.NewCardInfoGet': {cardStatus: 'cardExistAlreadyUsedByOtherUser'},
  }
  simulatePhone().cloud({answers})
  expect(await confirmUse([sampleCameras.withoutPlan], 'AB12')).toBeUndefined()
  expect(getToastTexts()).toEqual(['This code has already been used.'])
})
