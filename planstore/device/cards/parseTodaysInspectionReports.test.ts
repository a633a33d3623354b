import {expect, test} from 'vitest'
import {getInspectionResult} from './getInspectionResult'
import {parseTodaysInspectionReports} from './parseTodaysInspectionReports'

test.each([
  [{devStatus: 1, storage: 1}, 'offline'],
  [{privacyMask: '1'}, 'noPrivacyMask'],
  [{storage: 2}, 'noStorage'],
  [{storage: '3'}, 'noStorageService'],
  [{storage: 0}, 'noPromission'],
  [{}, 'normal'],
  [undefined, 'normal'],
])('shows the findings %j as %s', (findings, result) => {
  const reportJson = findings ? JSON.stringify(findings) : '{"devStatus":'
  expect(getInspectionResult({reportJson, authStatus: 'off', inspectionResult: 'normal'})).toBe(result)
})

test("returns only today's inspections, in whichever format their time is sent", () => {
  const noon = new Date().setHours(12, 5, 0, 0)
  const [y, m, d] = [new Date().getFullYear(), new Date().getMonth() + 1, new Date().getDate()]
  const date = [y, String(m).padStart(2, '0'), String(d).padStart(2, '0')].join('-')
  const reportList = [
    {time: noon, inspectionResult: 'normal'},
    null,
    {time: String(noon)},
    {time: `${date} 08:30:00`, inspectionResult: 'abnormal'},
    {time: noon - 24 * 60 * 60_000},
    {time: 'soon'},
    {},
  ]
  const {list, isFishEye} = parseTodaysInspectionReports({reportList, abilityRefs: '1,8072001'})
  expect(list.map(({time, isNormal}) => [time, isNormal])).toEqual([
    ['12:05', true],
    ['12:05', false],
    ['08:30', false],
  ])
  expect(isFishEye).toBe(false)
  expect(parseTodaysInspectionReports({abilityRefs: '12,807200', reportList: 'none'})).toMatchObject({
    list: [],
    isFishEye: true,
  })
})
