import {expect, test} from 'vitest'
import {parseBenefits} from '../../core/records/parseBenefits'
import {chooseBenefits, parsePersonalizedBenefits} from './chooseBenefits'

const LIMIT = 2

const goods = {
  goodsId: '7',
  rightsDescList: parseBenefits([
    {rightsInstId: 'storage', descr: 'Storage', imgUrl: 'storage.png'},
    {rightsInstId: 'alerts', descr: 'Alerts'},
    {rightsInstId: 'search', descr: 'Search'},
  ]),
}

const buildPersonalizedText = (benefitId: string, text: string) => ({
  indexId: `ID of ${text}`,
  thingItems: [
    {thingType: 'rightInst', content: benefitId},
    {thingType: 'text', content: text},
  ],
})
const parseTexts = (...thingList: object[]) => parsePersonalizedBenefits({list: [null, {thingList}]})
const personal = parseTexts(
  buildPersonalizedText('other offer', 'Not included'),
  buildPersonalizedText('storage', 'Your storage'),
  buildPersonalizedText('alerts', 'Your alerts'),
  buildPersonalizedText('search', 'Your search'),
)

const buildRecommendation = (goodsId: string, text: string) => ({
  indexId: `ID of ${text}`,
  thingItems: [null, {thingType: 'goodsIOS', content: goodsId}, {thingType: 'text', content: text}],
})
const recommendData = {
  dataList: [
    null,
    buildRecommendation('8', 'For another offer'),
    buildRecommendation('7', 'Recommended 1'),
    buildRecommendation('7', 'Recommended 2'),
    buildRecommendation('7', 'Recommended 3'),
  ],
}

test('shows the personalized benefits that the offer includes', () => {
  expect(chooseBenefits({goods, personal, recommendData, limit: LIMIT})).toEqual({
    rights: [
      {text: 'Your storage', icon: 'storage.png', uid: 'ID of Your storage'},
      {text: 'Your alerts', icon: '', uid: 'ID of Your alerts'},
    ],
    uids: ['ID of Your storage', 'ID of Your alerts'],
  })
})

test('shows all recommended benefits if none is personalized, but reports only as many as the limit allows', () => {
  const {rights, uids} = chooseBenefits({goods, personal: [], recommendData, limit: LIMIT})
  expect(rights.map(({text}) => text)).toEqual(['Recommended 1', 'Recommended 2', 'Recommended 3'])
  expect(uids).toEqual(['ID of Recommended 1', 'ID of Recommended 2'])
})

test('shows the first benefits listed in the offer if none is personalized or recommended', () => {
  expect(chooseBenefits({goods, limit: LIMIT})).toEqual({
    rights: [
      {text: 'Storage', icon: 'storage.png'},
      {text: 'Alerts', icon: ''},
    ],
    uids: [],
  })
})

test('shows nothing for an offer without benefits', () => {
  expect(chooseBenefits({goods: {goodsId: 8}, personal, recommendData: {}, limit: LIMIT})).toEqual({
    rights: [],
    uids: [],
  })
})

test('keeps the first of several personalized texts for a benefit', () => {
  const texts = parseTexts(buildPersonalizedText('storage', 'First'), buildPersonalizedText('storage', 'Second'))
  expect(texts.map(({text}) => text)).toEqual(['First'])
})
