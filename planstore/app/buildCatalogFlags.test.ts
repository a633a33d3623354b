import {expect, test} from 'vitest'
import {toGoods} from '../core/goods/toGoods'
import {parseGradeBenefits} from '../core/records/parseBenefits'
import {buildCatalogFlags} from './buildCatalogFlags'

/** Creates the benefits of a grade, as the server sends them. */
const createGrade = (grade: string, ...types: string[]) => ({
  grade,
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

test('finds a benefit whatever the case of its name and its grade', () => {
  const rights = parseGradeBenefits([createGrade('plus', 'StorageStrategy')])
  expect(buildCatalogFlags(rights, [createOffer('Plus')]).hasStorageStrategy).toBe(true)
})

test('lists a grade on sale only once, even if the server names it in different cases', () => {
  const rights = parseGradeBenefits([createGrade('plus'), createGrade('PLUS')])
  expect(buildCatalogFlags(rights, [createOffer('Plus')]).LevelListHasGoods).toEqual(['plus'])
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

test('tells that a grade includes AI detection, even if it is not on sale', () => {
  const rights = parseGradeBenefits([createGrade('Pro', 'humanAlarmStrategy')])
  expect(buildCatalogFlags(rights, []).hasAIRight).toBe(true)
})

test('limits a purchase to as many cameras as the largest offer covers', () => {
  expect(buildCatalogFlags([], [createOffer('Plus', 10), createOffer('Pro', 2)]).limitMaxChannelNum).toBe(10)
})

test('returns only flags about offers if the benefits are missing', () => {
  expect(buildCatalogFlags(undefined, [])).toEqual({isSupportEntryGoods: false, isSupportProGoods: false})
})

test("doesn't tell which benefits are on sale if the offers are missing", () => {
  const rights = parseGradeBenefits([createGrade('Pro', 'DescriptiveAlert')])
  expect(buildCatalogFlags(rights)).not.toHaveProperty('hasDescriptiveAlert')
})

test('returns no flags if benefits and offers are missing', () => {
  expect(buildCatalogFlags()).toEqual({})
})
