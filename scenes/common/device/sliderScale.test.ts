import {expect, test} from 'vitest'
import type {Range, SliderRule} from '../../core/types'
import {extendForHiddenMarker, moveMarker} from './sliderScale'

test.each<[string, {rule: SliderRule; expected: Range}]>([
  ['none', {rule: 'in', expected: [10, 20]}],
  ['the first marker, as for "<"', {rule: '<', expected: [9, 20]}],
  ['the first marker, as for "="', {rule: '=', expected: [9, 20]}],
  ['the second marker, as for ">"', {rule: '>', expected: [10, 21]}],
])('extends the range by one step to make room for a hidden marker: %s', (_case, {rule, expected}) => {
  const step = 1
  expect(extendForHiddenMarker(rule, [10, 20], step)).toEqual(expected)
})

const [LOW, HIGH] = [0, 1]
/** A hidden marker is one step outside the range, at -5 or 105. */
const scale = {range: [0, 100] as Range, step: 5, gap: 0}

interface Move {
  values: Range
  marker: number
  to: number
  expected: Range
}

test.each<[string, Move]>([
  ['snaps to a step', {values: [20, 80], marker: LOW, to: 33, expected: [35, 80]}],
  ['stops at the other marker', {values: [20, 80], marker: LOW, to: 95, expected: [80, 80]}],
  ['stops at the other marker from above', {values: [20, 80], marker: HIGH, to: 3, expected: [20, 20]}],
  [
    'stays in the range if the hidden marker is above it',
    {values: [20, 105], marker: LOW, to: 104, expected: [100, 105]},
  ],
  ['stays in the range if the hidden marker is below it', {values: [-5, 20], marker: HIGH, to: -4, expected: [-5, 0]}],
])('a marker %s', (_case, {expected, ...move}) => {
  expect(moveMarker({...scale, ...move})).toEqual(expected)
})

test('a marker keeps its distance from the other one', () => {
  const move = {values: [20, 30] as Range, marker: LOW, to: 50}
  expect(moveMarker({...scale, ...move, step: 1, gap: 1})).toEqual([30 - 1, 30])
})

test('rounds decimal steps', () => {
  const move = {range: [0, 1] as Range, values: [0, 1] as Range, marker: LOW, to: 0.3}
  expect(moveMarker({...move, step: 0.1, gap: 0})).toEqual([0.3, 1])
})
