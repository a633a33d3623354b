import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {parseTodaysInspectionReports} from './parseTodaysInspectionReports'

const TODAY_AT_NOON = new Date(2026, 5, 10, 12).getTime()
const DAY_MS = 86_400_000

beforeEach(() => void vi.setSystemTime(TODAY_AT_NOON))
afterEach(() => void vi.useRealTimers())

test.each([
  ['a timestamp', {time: TODAY_AT_NOON, shownTime: '12:00'}],
  ['a timestamp as a string', {time: String(TODAY_AT_NOON), shownTime: '12:00'}],
  ['a date string', {time: '2026-06-10 08:30:00', shownTime: '08:30'}],
  ['a date string without separators', {time: '20260610083000', shownTime: '08:30'}],
])("parses the time of one of today's inspections from %s", (_format, {time, shownTime}) => {
  const {list} = parseTodaysInspectionReports({reportList: [{time}]})
  expect(list).toMatchObject([{time: shownTime}])
})

test.each([
  ["yesterday's inspection", {time: TODAY_AT_NOON - DAY_MS}],
  ['an inspection with an invalid time', {time: 'soon'}],
  ['an inspection without a time', {}],
  ['an invalid record', null],
])('ignores %s', (_case, report) => {
  expect(parseTodaysInspectionReports({reportList: [report]}).list).toEqual([])
})

test('returns no inspections for an invalid response', () => {
  expect(parseTodaysInspectionReports({reportList: 'none'}).list).toEqual([])
})

test.each([
  ['normal', {inspectionResult: 'normal', isNormal: true}],
  ['not normal', {inspectionResult: 'abnormal', isNormal: false}],
  ['not normal if the result is missing', {inspectionResult: undefined, isNormal: false}],
])('marks an inspection as %s', (_case, {inspectionResult, isNormal}) => {
  const {list} = parseTodaysInspectionReports({reportList: [{time: TODAY_AT_NOON, inspectionResult}]})
  expect(list).toMatchObject([{isNormal}])
})

test.each([
  ['recognizes a fisheye camera by the ability 807200', {abilityRefs: '12,807200', isFishEye: true}],
  ["doesn't recognize one by the ability 8072001", {abilityRefs: '1,8072001', isFishEye: false}],
])('%s', (_case, {abilityRefs, isFishEye}) => {
  expect(parseTodaysInspectionReports({abilityRefs}).isFishEye).toBe(isFishEye)
})
