import {expect, test} from 'vitest'
import {buildSettingRows} from './buildSettingRows'
import {type DeviceSwitches, initialSwitches, parseDeviceSwitches, parseServiceSwitches} from './parseDeviceSwitches'

const buildSwitchInfo = (...names: string[]) => names.map(rightsName => ({rightsName, status: 'on'}))

test('keeps known values that a response omits, except for cloud storage, detection and inspection', () => {
  const first = parseDeviceSwitches(
    {
      switchInfo: [...buildSwitchInfo('storageSwitch', 'parcel', 'human', 'elephant'), null],
      inspectionSwitchInfo: {inspectSwitch: 'on'},
      aiInsight: {aiInsightSwitch: 'off'},
      messagePushFilter: null,
    },
    initialSwitches,
  )
  expect(first).toMatchObject({
    storage: true,
    ai: {human: true, parcel: true},
    aiInsight: false,
    inspection: {on: true, push: false},
  })
  expect(Object.keys(first?.ai ?? {})).toEqual(['human', 'parcel'])
  const next = parseDeviceSwitches(
    {switchInfo: buildSwitchInfo('pet'), inspectionSwitchInfo: {}},
    first ?? initialSwitches,
  )
  expect(next).toEqual({storage: false, ai: {pet: true}, aiInsight: false})
  expect(parseDeviceSwitches({switchInfo: []}, initialSwitches)).toBeUndefined()
  expect(parseServiceSwitches({switchInfo: 'none'})).toBeUndefined()
})

const full: DeviceSwitches = {
  storage: true,
  ai: {pet: true},
  mode: 'event',
  aiInsight: false,
  messageFilter: true,
  shapeDetection: true,
  inspection: {on: true, push: true, liveView: false},
}
const facts = {people: 0, supportsShapeDetection: true}
const names = (switches: DeviceSwitches, more = {}) =>
  buildSettingRows(switches, {...facts, ...more}).map(
    row => `${row.row}${'disabled' in row && row.disabled ? ' off' : ''}`,
  )

test.each([
  [
    'a camera with an agent shows no AI objects',
    names(full, {needsAgent: true}),
    ['storage', 'mode', 'aiInsight', 'messageFilter off', 'agent', 'shapeDetection off', 'people off', 'inspection'],
  ],
  [
    'a camera without an agent shows AI objects',
    names({...full, aiInsight: undefined}, {needsAgent: false}),
    ['storage', 'mode', 'ai', 'messageFilter', 'shapeDetection', 'people', 'inspection'],
  ],
  [
    'an old host app shows no body-shape detection',
    names(full, {supportsShapeDetection: false}),
    ['storage', 'mode', 'aiInsight', 'messageFilter off', 'inspection'],
  ],
  [
    'with cloud storage off, only its switch and inspection stay enabled',
    names({...full, storage: false}, {needsAgent: true, supportsShapeDetection: false}),
    ['storage', 'mode off', 'aiInsight off', 'messageFilter off', 'agent off', 'inspection'],
  ],
  ['only cloud storage shows before the first response', names(initialSwitches), ['storage']],
])('%s', (_case, rows, expected) => {
  expect(rows).toEqual(expected)
})
