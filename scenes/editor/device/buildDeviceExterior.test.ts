import {expect, test} from 'vitest'
import {ShowType} from '../../common/device/showType'
import {parseCapabilities} from '../rules/capabilities'
import {buildChannelExterior, buildDeviceExterior} from './buildDeviceExterior'
import type {ChosenActions} from './chosenActions'

const values = [{enumeration: 1, title: 'Red', icon: 'red.png'}]

/** Actions as the server lists them. */
const blink = {action: 'blink', showType: ShowType.NoValue, title: 'Blink', icon: 'blink.png'}
const color = {action: 'color', showType: ShowType.List, title: 'Color', dataDefinition: values}
const brightness = {action: 'brightness', showType: ShowType.Slider, title: 'Brightness', multiple: 10, unit: '%'}
const describedLight = {action: 'light', showType: ShowType.DescribedValues, title: 'Light', dataDefinition: values}
/** For this `showType`, the app uses its own texts if the device has none. */
const knownLight = {action: 'light', showType: ShowType.Values, dataDefinition: values}

const parseActions = (...item: object[]) => parseCapabilities({item}, 'action').items

test.each([
  ['the title and icon of an action without a value', blink, '', {title: 'Blink', icon: 'blink.png'}],
  ['the title of an action with the chosen value', color, '1', {title: 'Color: Red', icon: 'red.png'}],
  ['a number with its unit', brightness, 250, {title: 'Brightness: 25%', icon: ''}],
  ['only the value if that describes the action', describedLight, '1', {title: 'Red', icon: 'red.png'}],
  [
    "the device's title for a value, even if the app has a text of its own",
    knownLight,
    '1',
    {title: 'Red', icon: 'red.png'},
  ],
])('stores %s', (_case, action, value, expected) => {
  const exterior = buildDeviceExterior(parseActions(action), {[action.action]: value})
  expect(exterior).toMatchObject([{enumeration: action.action, ...expected}])
})

test('stores nothing for a value without a title, because the app shows its own text', () => {
  const power = {action: 'power', showType: ShowType.Values}
  expect(buildDeviceExterior(parseActions(power), {power: 'on'})).toEqual([])
})

test('keeps what is stored for a chosen action that the device no longer offers', () => {
  const formerAction = {enumeration: 'siren', title: 'Sound the siren'}
  const deselectedAction = {enumeration: 'fan', title: 'Turn on the fan'}
  expect(buildDeviceExterior([], {siren: ''}, [formerAction, deselectedAction])).toEqual([formerAction])
})

const parseChannels = (...item: object[]) =>
  parseCapabilities({channelList: [{channelId: '2', channelName: 'Yard', item}]}, 'action').channels
const chooseInChannel = (channelId: string, properties: ChosenActions['properties']): ChosenActions => ({
  properties: {},
  channelProperties: [{channelId, properties}],
})

test('stores the name of a channel with its chosen actions', () => {
  const chosen = chooseInChannel('2', {color: '1'})
  const exterior = buildChannelExterior(parseChannels(blink, color), chosen)
  expect(exterior).toMatchObject([{channelId: '2', channelName: 'Yard', exterior: [{title: 'Color: Red'}]}])
})

test('stores the name of a channel even if the app has its own texts for all of the chosen actions', () => {
  // Unlike the device's own actions, those of its channels don't store the title of such a value.
  const exterior = buildChannelExterior(parseChannels(knownLight), chooseInChannel('2', {light: '1'}))
  expect(exterior).toEqual([{channelId: '2', channelName: 'Yard', exterior: []}])
})

test('keeps what is stored for a channel with chosen actions that the device no longer has', () => {
  const exterior = [{enumeration: 'blink', title: 'Blink'}]
  const formerChannel = {channelId: '7', channelName: 'Cellar', exterior}
  const deselectedChannel = {channelId: '8', channelName: 'Attic', exterior}
  const chosen = chooseInChannel('7', {blink: ''})
  expect(buildChannelExterior(parseChannels(blink), chosen, [formerChannel, deselectedChannel])).toEqual([
    formerChannel,
  ])
})
