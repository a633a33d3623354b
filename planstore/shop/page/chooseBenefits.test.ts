import {expect, test} from 'vitest'
import {parseBenefits} from '../../core/records/parseBenefits'
import {chooseBenefits, parsePersonalizedBenefits} from './chooseBenefits'

const thing = (indexId: string, rightsId: string, words: string) => ({
  indexId,
  thingItems: [
    {thingType: 'rightInst', content: rightsId},
    {thingType: 'text', content: words},
  ],
})
const ids = ['a', 'b', 'c', 'd', 'e']
const personal = parsePersonalizedBenefits({
  list: [
    null,
    {
      displayProtocol: 'rights',
      thingList: [...ids.map(id => thing(`u-${id}`, id, `Own ${id}`)), thing('late', 'a', 'Again')],
    },
  ],
})
const goods = {
  goodsId: '7',
  rightsDescList: parseBenefits(ids.map(id => ({id, rightsInstId: id, descr: `Right ${id}`, imgUrl: `${id}.png`}))),
}
const recommendation = (id: number) => ({
  indexId: `r-${id}`,
  thingItems: [null, {thingType: 'goodsIOS', content: '7'}, {thingType: 'text', content: `Recommended ${id}`}],
})
const recommendData = {dataList: [null, ...[1, 2, 3, 4, 5, 6].map(recommendation)]}

test.each([
  [
    'the personalized ones',
    {goods, personal, recommendData},
    ['Own a', 'Own b', 'Own c', 'Own d'],
    ['u-a', 'u-b', 'u-c', 'u-d'],
  ],
  [
    'all recommended ones, with analytics IDs only up to the limit',
    {goods, personal: [], recommendData},
    [1, 2, 3, 4, 5, 6].map(id => `Recommended ${id}`),
    ['r-1', 'r-2', 'r-3', 'r-4'],
  ],
  [
    'those listed in the offer',
    {goods: {...goods, goodsId: 8}, recommendData},
    ['Right a', 'Right b', 'Right c', 'Right d'],
    [],
  ],
  ['nothing', {goods: {goodsId: 8}, personal}, [], []],
])('chooses the benefits to show for a plan: %s', (_case, sources, words, uids) => {
  const chosen = chooseBenefits({...sources, limit: 4})
  expect(chosen.rights.map(({text}) => text)).toEqual(words)
  expect(chosen.uids).toEqual(uids)
})
