import {expect, test} from 'vitest'
import {toggleCamera} from './toggleCamera'

const camera = (key: string, lenses = 0) => ({
  key,
  ...(lenses && {channels: Array.from({length: lenses}, (_, lens) => ({deviceId: key, channelId: String(lens)}))}),
})
const [a, b, c, double] = [camera('a'), camera('b'), camera('c'), camera('double', 2)]

test.each([
  ['adds a camera', [a], b, 2, ['a', 'b']],
  ['removes a selected camera', [a, b], a, 2, ['b']],
  ['removes a camera even if more are selected than allowed', [a, b, c], b, 1, ['a', 'c']],
  ['replaces the selected camera if only one is allowed', [a], b, 1, ['b']],
  ['counts each lens of a camera toward the limit', [a, b], double, 3, 'full'],
  ['accepts a camera with two lenses if two slots are left', [a], double, 3, ['a', 'double']],
  ['rejects a camera with two lenses if the limit is one', [], double, 1, 'full'],
  ['rejects every camera if the limit is zero', [], a, 0, 'full'],
  [
    'adds back a camera that belongs to the plan, even if it exceeds the limit',
    [],
    {...double, _binded: true},
    1,
    ['double'],
  ],
  [
    'accepts any number of cameras without a limit',
    [a, b, c],
    double,
    Number.POSITIVE_INFINITY,
    ['a', 'b', 'c', 'double'],
  ],
])('%s', (_case, chosen, tapped, limit, expected) => {
  const choice = toggleCamera(chosen, tapped, limit)
  expect(choice === 'full' ? choice : choice.map(({key}) => key)).toEqual(expected)
})

test.each([
  ['a plain gift card accepts any first camera, however many lenses it has', [], double, 1, 'plain', ['double']],
  ['a plain gift card rejects a second camera', [double], a, 1, 'plain', 'full'],
  ["a plain gift card doesn't replace the selected camera", [a], b, 1, 'plain', 'full'],
  ['a gift card for an offer rejects a camera with too many lenses', [], double, 1, 'goods', 'full'],
  ['a gift card for two cameras accepts a second camera', [a], b, 2, 'goods', ['a', 'b']],
] as const)('%s', (_case, chosen, tapped, limit, card, expected) => {
  const choice = toggleCamera(chosen, tapped, limit, card)
  expect(choice === 'full' ? choice : choice.map(({key}) => key)).toEqual(expected)
})
