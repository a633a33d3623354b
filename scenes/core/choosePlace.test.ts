import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {choosePlace} from './choosePlace'

const call = 'intelligent/updateGeofence?entityType=GEOINTO'
const place = {address: 'Office', latitude: 52.5, longitude: 13.4}

test.each([
  ['a place', {[call]: place}, place],
  ['an incomplete place, which the editor then marks', {[call]: {address: 'Office'}}, {address: 'Office'}],
  ['undefined if the call fails', {}, undefined],
  ['undefined if the host app returns no place', {[call]: {}}, undefined],
])('returns %s', async (_result, answers, expected) => {
  mockHost(answers)
  expect(await choosePlace({entityType: 'GEOINTO'})).toEqual(expected)
})
