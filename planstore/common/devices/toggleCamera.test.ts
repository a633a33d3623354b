import {expect, test} from 'vitest'
import {toggleCamera} from './toggleCamera'

const camera = (key: string, lenses = 0) => ({
  key,
  ...(lenses && {channels: Array.from({length: lenses}, (_, lens) => ({deviceId: key, channelId: String(lens)}))}),
})
const [a, b, c, double] = [camera('a'), camera('b'), camera('c'), camera('double', 2)]

test.each([
  ['a tick adds a camera', [a], b, 2, ['a', 'b']],
  ['a second tap takes it out', [a, b], a, 2, ['b']],
  ['also where more are chosen than allowed', [a, b, c], b, 1, ['a', 'c']],
  ['with room for one a tick moves', [a], b, 1, ['b']],
  ['lenses count singly', [a, b], double, 3, 'full'],
  ['two lenses fit beside one camera', [a], double, 3, ['a', 'double']],
  ['two lenses never fit where one place is', [], double, 1, 'full'],
  ['no place at all', [], a, 0, 'full'],
  ['what the plan had goes back in, however large', [], {...double, _binded: true}, 1, ['double']],
  ['no limit', [a, b, c], double, Number.POSITIVE_INFINITY, ['a', 'b', 'c', 'double']],
])('%s', (_case, chosen, tapped, limit, expected) => {
  const choice = toggleCamera(chosen, tapped, limit)
  expect(choice === 'full' ? choice : choice.map(({key}) => key)).toEqual(expected)
})

test.each([
  ['a plain card takes any first camera', [], double, 1, 'plain', ['double']],
  ['but nothing beside it', [double], a, 1, 'plain', 'full'],
  ['nor does its tick move', [a], b, 1, 'plain', 'full'],
  ['a card for an offer takes no camera that is too large', [], double, 1, 'goods', 'full'],
  ['a card with room for two takes two', [a], b, 2, 'goods', ['a', 'b']],
] as const)('%s', (_case, chosen, tapped, limit, card, expected) => {
  const choice = toggleCamera(chosen, tapped, limit, card)
  expect(choice === 'full' ? choice : choice.map(({key}) => key)).toEqual(expected)
})
