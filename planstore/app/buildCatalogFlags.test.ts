import {expect, test} from 'vitest'
import {toGoods} from '../core/goods/toGoods'
import {parseGradeBenefits} from '../core/records/parseBenefits'
import {buildCatalogFlags} from './buildCatalogFlags'

const grade = (level: string, ...types: string[]) => ({level, attrList: types.map(rightsType => ({rightsType}))})
const offer = (grade: string, allowDeviceNumber: number) => toGoods({goodsId: 1, grade, allowDeviceNumber})

test('sets benefit flags only for grades on sale, whatever the case of their names', () => {
  const rights = parseGradeBenefits([
    grade('Entry', 'dailyQuickLook'),
    grade('plus', 'storageStrategy'),
    grade('Pro', 'DescriptiveAlert', 'humanAlarmStrategy'),
    grade('PLUS'),
  ])
  expect(buildCatalogFlags(rights, [offer('Plus', 2), offer('Pro', 10)])).toMatchObject({
    isSupportEntryEquity: true,
    isSupportProEquity: true,
    isSupportEntryGoods: false,
    isSupportProGoods: true,
    limitMaxChannelNum: 10,
    supportDescriptiveAlertLevels: ['pro'],
    hasAIRight: true,
    hasDescriptiveAlert: true,
    hasVideoSearch: true,
    hasStorageStrategy: true,
    hasDailyQuickLook: false,
    LevelListHasGoods: ['plus', 'pro'],
  })
})

test('leaves out flags whose data is missing', () => {
  expect(buildCatalogFlags(undefined, [])).toEqual({isSupportEntryGoods: false, isSupportProGoods: false})
  expect(buildCatalogFlags([])).not.toHaveProperty('hasDescriptiveAlert')
  expect(buildCatalogFlags()).toEqual({})
})
