import {expect, test} from 'vitest'
import type {Range, SliderRule} from '../../core/types'
import {extendForHiddenMarker, moveMarker} from './sliderScale'

test.each<[SliderRule, Range, Range]>([
  ['in', [10, 20], [10, 20]],
  ['<', [10, 20], [9, 20]],
  ['=', [10, 20], [9, 20]],
  ['>', [10, 20], [10, 21]],
])('with the rule "%s", extends the range by one step if a marker is hidden', (rule, values, rested) => {
  expect(extendForHiddenMarker(rule, values, 1)).toEqual(rested)
})

const scale = {range: [0, 100] as Range, step: 5, gap: 0}

test.each<[string, Range, number, number, Range]>([
  ['snaps to a step', [20, 80], 0, 33, [35, 80]],
  ['stops at the other marker', [20, 80], 0, 95, [80, 80]],
  ['stops at the other marker from above', [20, 80], 1, 3, [20, 20]],
  ['stays in the range if the hidden marker is above it', [20, 105], 0, 104, [100, 105]],
  ['stays in the range if the hidden marker is below it', [-5, 20], 1, -4, [-5, 0]],
])('a marker %s', (_case, values, marker, to, moved) => {
  expect(moveMarker({...scale, values, marker, to})).toEqual(moved)
})

test('rounds decimal steps and keeps the gap between the markers', () => {
  expect(moveMarker({range: [0, 1], step: 0.1, gap: 0, values: [0, 1], marker: 0, to: 0.3})).toEqual([0.3, 1])
  expect(moveMarker({...scale, step: 1, gap: 1, values: [20, 30], marker: 0, to: 50})).toEqual([29, 30])
})
