import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {planStoreTables} from '@app/texts/planstore/tables'
import {toast} from '@app/ui/toast'
import {getToasts} from '@app/ui/toastMessages'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, expect, test} from 'vitest'
import {verifyPwd} from './giftCard'

await initI18n({tables: planStoreTables}, 'en-US')
afterEach(() => toast.removeAll())
const shown = () => getToasts().map(({text}) => text)

test('reads the plan on a card, whatever form its attributes have', async () => {
  const attributes = [
    {key: 'serviceTime', value: '2678400'},
    {key: 'attrList', value: '[{"rightsType": "[1]"}, null]'},
    {key: 'isNewCard', value: 'x'},
    null,
  ]
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.pointcard.NewCardInfoGet': {cardStatus: 'cardExistCanUse', attributes, goodsId: 7}}})
  await session.refresh()
  expect(await verifyPwd('AB12')).toEqual({
    serviceTime: 2678400,
    attrList: [{rightsType: [1]}],
    isNewCard: 'x',
    goodsId: 7,
    isGoodsPointCard: true,
    showStrategy: true,
  })
  expect(JSON.stringify(phone.entries('request'))).not.toContain('AB12')
})

test.each([
  ['cardExpired', 'This gift card has expired.'],
  ['somethingNew', 'Network error. Please try again.'],
])('says why a card is not read: %s', async (cardStatus, message) => {
  simulatePhone().cloud({answers: {'vas.pointcard.NewCardInfoGet': {cardStatus}}})
  expect(await verifyPwd('AB12')).toBeUndefined()
  expect(shown()).toEqual([message])
})
