/*
 * Checks how error codes are read from whatever a request or host call may throw, and how a
 * canceled dialog is told from other failures by that code alone.
 */
import {expect, test} from 'vitest'
import {getErrorCode, isCanceled} from './errorCode'

// Numeric strings count as codes, but the empty code must give undefined and not 0, which
// `Number('')` would return.
test.each<[string, unknown, number | undefined]>([
  ["the server's code", {code: 12100, desc: 'no'}, 12100],
  ['a code that the server sent as a string', {code: '12100'}, 12100],
  ['the HTTP status of a request without a readable response', Object.assign(new Error('503'), {code: 503}), 503],
  ['a code of the host', {success: false, code: -99}, -99],
  ['the empty code of a lost response', {code: ''}, undefined],
  ['a code that is no number', {code: 'ERR_NETWORK'}, undefined],
  ['an error without a code', new Error('no'), undefined],
  ['a string', '{"code":12100}', undefined],
  ['null', null, undefined],
  ['undefined', undefined, undefined],
])('reads %s', (_case, failure, code) => {
  expect(getErrorCode(failure)).toBe(code)
})

// The last case has "canceled" as its message but no code, so it must give false.
test.each([
  ['the code for a canceled dialog', {code: -995}, true],
  ['this code as a string', {code: '-995'}, true],
  ['another code of the host', {code: -99}, false],
  ['an error without a code', new Error('canceled'), false],
])('tells from %s whether the user canceled', (_case, failure, expected) => {
  expect(isCanceled(failure)).toBe(expected)
})
