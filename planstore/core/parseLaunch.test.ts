import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {parseLaunch} from './parseLaunch'

const trackParam = '{"enter_from": "tracked"}'

test.each([
  [
    'the tracking parameter',
    {props: {trackParam, enter_from: 'prop'}, params: {enter_from: 'launched'}, expected: 'tracked'},
  ],
  ['the launch parameters', {props: {enter_from: 'prop'}, params: {enter_from: 'launched'}, expected: 'launched'}],
  ["the host's props", {props: {enter_from: 'prop'}, params: {}, expected: 'prop'}],
  ['nowhere, if all are empty or malformed', {props: {trackParam: '{'}, params: {enter_from: ''}, expected: ''}],
])('takes the entry point from %s', (_case, {props, params, expected}) => {
  expect(parseLaunch({props, params})).toMatchObject({enter_from: expected, params: {enter_from: expected}})
})

test('removes all "#" characters, which are not part of the entry point', () => {
  expect(parseLaunch({props: {}, params: {enter_from: '#home#Banner'}}).enter_from).toBe('homeBanner')
})

/**
 * Opens the plan store with these parameters, and returns what its screens get. The launch has the parameters both as
 * the host's JSON and parsed.
 */
const parseParams = (params: Record<string, string>) =>
  parseLaunch({props: {extendParam: JSON.stringify(params)}, params}).params

const encodedCamera = {device: encodeURIComponent('{"deviceId":"camera"}'), name: 'Front door'}

test('parses an object that an iOS host app has encoded separately', () => {
  simulatePhone({system: 'ios'})
  expect(parseParams(encodedCamera)).toMatchObject({device: {deviceId: 'camera'}, name: 'Front door'})
})

test('keeps an encoded string on Android', () => {
  simulatePhone({system: 'android'})
  expect(parseParams(encodedCamera)).toMatchObject(encodedCamera)
})

test.each([
  // The host would have encoded an object, so this parameter is meant to be a string.
  ["a JSON string that wasn't encoded separately", {custom: '{"order":"9"}'}],
  ["strings that can't be decoded", {note: '{not JSON', name: '100%'}],
])('keeps %s on iOS', (_case, params) => {
  simulatePhone({system: 'ios'})
  expect(parseParams(params)).toMatchObject(params)
})
