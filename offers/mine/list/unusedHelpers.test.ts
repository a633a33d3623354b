import {expect, test} from 'vitest'
import {splitMixedBidiText} from './unusedHelpers'

test('splits a text into numbers and the text between them', () => {
  expect(splitMixedBidiText('Save 20%! 5 ℃$3')).toEqual([
    {text: 'Save ', ltr: false},
    {text: '20%', ltr: true},
    {text: '! ', ltr: false},
    {text: '5 ℃', ltr: true},
    {text: '$3', ltr: true},
  ])
})

test('returns no pieces for an empty text', () => {
  expect(splitMixedBidiText('')).toEqual([])
})
