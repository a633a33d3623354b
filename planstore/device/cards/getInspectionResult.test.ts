import {expect, test} from 'vitest'
import {getInspectionResult} from './getInspectionResult'

const withoutLiveViewPermission = {authStatus: 'off', inspectionResult: 'normal'}

test.each([
  ['the first of several problems', {findings: '{"devStatus": 1, "storage": 1}', result: 'offline'}],
  ['a problem whose value is sent as a string', {findings: '{"privacyMask": "1"}', result: 'noPrivacyMask'}],
  ['a storage problem', {findings: '{"storage": 2}', result: 'noStorage'}],
  ["cloud storage that isn't activated", {findings: '{"storage": "3"}', result: 'noStorageService'}],
  ['the missing live view permission if there are no problems', {findings: '{"storage": 0}', result: 'noPromission'}],
  ["the server's result without findings, even if the permission is missing", {findings: '{}', result: 'normal'}],
  ["the server's result if the findings are incomplete JSON", {findings: '{"devStatus":', result: 'normal'}],
])('returns %s', (_case, {findings, result}) => {
  expect(getInspectionResult({...withoutLiveViewPermission, reportJson: findings})).toBe(result)
})
