import {expect, test} from 'vitest'
import {toGoods} from '../core/goods/toGoods'
import {parseGradeBenefits} from '../core/records/parseBenefits'
import {buildCatalogFlags} from './buildCatalogFlags'

/** Creates the benefits of a grade, as the server sends them. */
const createGrade = (level: string, ...types: string[]) => ({
  level,
  attrList: types.map(rightsType => ({rightsType})),
})
const createOffer = (grade: string, allowDeviceNumber = 1) => toGoods({goodsId: 1, grade, allowDeviceNumber})

test('sets the flag of a benefit only if a grade on sale includes it', () => {
  const rights = parseGradeBenefits([createGrade('Entry', 'dailyQuickLook'), createGrade('Plus', 'storageStrategy')])
  expect(buildCatalogFlags(rights, [createOffer('Plus')])).toMatchObject({
    hasStorageStrategy: true,
    hasDailyQuickLook: false,
    LevelListHasGoods: ['plus'],
  })
})

test('finds grades and benefits whatever the case of their names', () => {
  const rights = parseGradeBenefits([createGrade('plus', 'StorageStrategy'), createGrade('PLUS')])
  expect(buildCatalogFlags(rights, [createOffer('Plus')])).toMatchObject({
    hasStorageStrategy: true,
    LevelListHasGoods: ['plus'],
  })
})

test('sets all flags for features that descriptive alerts bring', () => {
  const rights = parseGradeBenefits([createGrade('Pro', 'DescriptiveAlert')])
  expect(buildCatalogFlags(rights, [createOffer('Pro')])).toMatchObject({
    supportDescriptiveAlertLevels: ['pro'],
    hasDescriptiveAlert: true,
    hasVideoSearch: true,
    hasSecurityAlerts: true,
  })
})

test('tells which grades exist and which are on sale', () => {
  const rights = parseGradeBenefits([createGrade('Entry'), createGrade('Pro')])
  expect(buildCatalogFlags(rights, [createOffer('Plus'), createOffer('Pro')])).toMatchObject({
    isSupportEntryEquity: true,
    isSupportProEquity: true,
    isSupportEntryGoods: false,
    isSupportProGoods: true,
  })
})

test('finds AI detection even in a grade that is not on sale', () => {
  const rights = parseGradeBenefits([createGrade('Pro', 'humanAlarmStrategy')])
  expect(buildCatalogFlags(rights, []).hasAIRight).toBe(true)
})

test('limits the number of cameras to that of the largest offer', () => {
  expect(buildCatalogFlags([], [createOffer('Plus', 10), createOffer('Pro', 2)]).limitMaxChannelNum).toBe(10)
})

test('leaves out flags whose data is missing', () => {
  expect(buildCatalogFlags(undefined, [])).toEqual({isSupportEntryGoods: false, isSupportProGoods: false})
  expect(buildCatalogFlags([])).not.toHaveProperty('hasDescriptiveAlert')
  expect(buildCatalogFlags()).toEqual({})
})
