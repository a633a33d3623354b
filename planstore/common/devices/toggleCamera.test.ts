import {expect, test} from 'vitest'
import {type ToggleRules, toggleCamera} from './toggleCamera'

const door = {key: 'door'}
const garden = {key: 'garden'}
const garage = {key: 'garage'}
const withTwoLenses = {key: 'hall', channels: [{deviceId: 'hall'}, {deviceId: 'hall'}]}
const boundCamera = {...withTwoLenses, _binded: true}

interface Toggle extends ToggleRules {
  chosen: Parameters<typeof toggleCamera>[0]
  tapped: Parameters<typeof toggleCamera>[1]
  expected: ReturnType<typeof toggleCamera>
}

test.each<[string, Toggle]>([
  ['adds a camera', {chosen: [door], tapped: garden, limit: 2, expected: [door, garden]}],
  ['removes a selected camera', {chosen: [door, garden], tapped: door, limit: 2, expected: [garden]}],
  [
    'removes a camera even if more are selected than allowed',
    {chosen: [door, garden, garage], tapped: garden, limit: 1, expected: [door, garage]},
  ],
  [
    'replaces the selected camera if only one is allowed',
    {chosen: [door], tapped: garden, limit: 1, expected: [garden]},
  ],
  [
    'counts each lens of a camera toward the limit',
    {chosen: [door, garden], tapped: withTwoLenses, limit: 3, expected: 'full'},
  ],
  [
    'accepts a camera with two lenses if two slots are left',
    {chosen: [door], tapped: withTwoLenses, limit: 3, expected: [door, withTwoLenses]},
  ],
  [
    'rejects a camera with two lenses if the limit is one',
    {chosen: [], tapped: withTwoLenses, limit: 1, expected: 'full'},
  ],
  ['rejects every camera if the limit is zero', {chosen: [], tapped: door, limit: 0, expected: 'full'}],
  [
    'accepts any number of cameras without a limit',
    {chosen: [door, garden], tapped: garage, limit: Number.POSITIVE_INFINITY, expected: [door, garden, garage]},
  ],
  [
    'adds back a camera that belongs to the plan, even if it exceeds the limit',
    {chosen: [], tapped: boundCamera, limit: 1, expected: [boundCamera]},
  ],
  [
    "a gift card that isn't for a specific offer accepts any first camera, however many lenses it has",
    {card: 'withoutOffer', chosen: [], tapped: withTwoLenses, limit: 1, expected: [withTwoLenses]},
  ],
  [
    "a gift card that isn't for a specific offer rejects a second camera",
    {card: 'withoutOffer', chosen: [withTwoLenses], tapped: door, limit: 1, expected: 'full'},
  ],
  [
    "a gift card that isn't for a specific offer doesn't replace the selected camera",
    {card: 'withoutOffer', chosen: [door], tapped: garden, limit: 1, expected: 'full'},
  ],
  [
    'a gift card for a specific offer rejects a camera with too many lenses',
    {card: 'withOffer', chosen: [], tapped: withTwoLenses, limit: 1, expected: 'full'},
  ],
  [
    'a gift card for two cameras accepts a second camera',
    {card: 'withOffer', chosen: [door], tapped: garden, limit: 2, expected: [door, garden]},
  ],
])('%s', (_case, {chosen, tapped, expected, ...rules}) => {
  expect(toggleCamera(chosen, tapped, rules)).toEqual(expected)
})
