import {describe, expect, test} from 'vitest'
import {buildSettingRows, type SettingFacts, type SettingRow, toDetectionSwitches} from './buildSettingRows'
import {type DeviceSwitches, parseDeviceSwitches} from './parseDeviceSwitches'

const allOn: DeviceSwitches = {
  storage: true,
  pet: true,
  aiInsight: true,
  messageFilter: true,
  shapeDetection: true,
  inspection: true,
  inspectionReports: true,
  liveViewAccess: true,
}

describe('parseDeviceSwitches', () => {
  test('parses the status of each switch', () => {
    const response = {
      switchInfo: [
        {rightsName: 'storageSwitch', status: 'on'},
        {rightsName: 'human', status: 'on'},
      ],
      aiInsight: {aiInsightSwitch: 'off'},
      inspectionSwitchInfo: {inspectSwitch: 'on'},
    }
    expect(parseDeviceSwitches(response)).toEqual({
      storage: true,
      human: true,
      aiInsight: false,
      inspection: true,
      inspectionReports: false,
      liveViewAccess: false,
    })
  })

  test.each([
    ['the switch of an unknown object', {rightsName: 'elephant', status: 'on'}],
    ['an unreadable entry', null],
  ])('ignores %s', (_case, entry) => {
    const response = {switchInfo: [entry], inspectionSwitchInfo: {}}
    expect(parseDeviceSwitches(response)).toEqual({storage: false})
  })

  test('keeps known values that a response omits, except for cloud storage, detection and inspection', () => {
    // The lists for these three contain every switch that the camera has. For the others, null counts as omitted.
    const response = {switchInfo: [], inspectionSwitchInfo: {}, messagePushFilter: null}
    const {aiInsight, messageFilter, shapeDetection} = allOn
    expect(parseDeviceSwitches(response, allOn)).toEqual({storage: false, aiInsight, messageFilter, shapeDetection})
  })

  test.each([
    ['a list of switches', {switchInfo: 'none', inspectionSwitchInfo: {}}],
    ['inspection switches', {switchInfo: []}],
  ])('returns undefined for a response without %s', (_case, response) => {
    expect(parseDeviceSwitches(response)).toBeUndefined()
  })
})

describe('buildSettingRows', () => {
  type Changes = Partial<DeviceSwitches & SettingFacts>

  const facts: SettingFacts = {mode: 'event', people: 0, supportsShapeDetection: true}
  /** Builds the rows of a camera with all switches on, except for the given changes. */
  const buildRows = (changes: Changes) => buildSettingRows({...allOn, ...changes}, {...facts, ...changes})

  test.each<[title: string, changes: Changes, rows: SettingRow['kind'][]]>([
    [
      'the agent if the camera needs it',
      {needsAgent: true},
      ['storage', 'mode', 'aiInsight', 'messageFilter', 'agent', 'shapeDetection', 'people', 'inspection'],
    ],
    [
      'the AI objects if the camera needs no agent',
      {needsAgent: false},
      ['storage', 'mode', 'ai', 'aiInsight', 'messageFilter', 'shapeDetection', 'people', 'inspection'],
    ],
    [
      'neither agent nor AI objects until it is known what the camera needs',
      {needsAgent: undefined},
      ['storage', 'mode', 'aiInsight', 'messageFilter', 'shapeDetection', 'people', 'inspection'],
    ],
    [
      'no recording mode if the camera has none',
      {mode: ''},
      ['storage', 'aiInsight', 'messageFilter', 'shapeDetection', 'people', 'inspection'],
    ],
    [
      'neither body-shape detection nor its people in an old host app',
      {supportsShapeDetection: false},
      ['storage', 'mode', 'aiInsight', 'messageFilter', 'inspection'],
    ],
  ])('shows %s', (_title, changes, rows) => {
    expect(buildRows(changes).map(({kind}) => kind)).toEqual(rows)
  })

  test('shows only cloud storage before the first response', () => {
    const rows = buildSettingRows(undefined, {...facts, needsAgent: true})
    expect(rows).toMatchObject([{kind: 'storage', on: true, disabled: true}])
  })

  test.each<[title: string, changes: Changes, disabledRows: SettingRow['kind'][]]>([
    ['what depends on AI Insight while that is off', {aiInsight: false}, ['messageFilter', 'shapeDetection', 'people']],
    ['nothing if the camera has no AI Insight', {aiInsight: undefined}, []],
    [
      'everything but inspection while cloud storage is off',
      {storage: false, needsAgent: true},
      ['mode', 'aiInsight', 'messageFilter', 'agent', 'shapeDetection', 'people'],
    ],
  ])('disables %s', (_title, changes, disabledRows) => {
    const disabled = buildRows(changes).filter(row => 'disabled' in row && row.disabled)
    expect(disabled.map(({kind}) => kind)).toEqual(disabledRows)
  })

  test('shows the AI objects in the same order for every camera', () => {
    expect(toDetectionSwitches({parcel: true, human: false})).toEqual([
      ['human', false],
      ['parcel', true],
    ])
  })
})
