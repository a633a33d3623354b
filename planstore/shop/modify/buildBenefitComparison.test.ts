import {expect, test} from 'vitest'
import {parseBenefits} from '../../core/records/parseBenefits'
import {buildBenefitComparison} from './buildBenefitComparison'

test('merges the benefits of both plans into one row per type, starting with the current plan', () => {
  const currentBenefits = parseBenefits([
    {rightsType: 'storage', rightsName: 'Storage'},
    {rightsType: 'alerts', rightsName: 'Alerts'},
    {rightsType: 'storage', rightsName: 'Second name of the same type'},
  ])
  const newBenefits = parseBenefits([
    {rightsType: 'people', rightsName: 'People'},
    {rightsType: 'storage', rightsName: 'More storage'},
  ])
  expect(buildBenefitComparison(currentBenefits, newBenefits)).toEqual([
    {type: 'storage', current: 'Storage', picked: 'More storage'},
    {type: 'alerts', current: 'Alerts', picked: undefined},
    {type: 'people', current: undefined, picked: 'People'},
  ])
})

test('returns no rows for plans without benefits', () => {
  expect(buildBenefitComparison([], [])).toEqual([])
})
