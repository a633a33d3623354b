import {expect, test} from 'vitest'
import type {WeatherParams} from '../core/routes'
import {WeatherUse} from '../core/weatherUse'
import {SunEvent} from './sunOffsets'
import {parseWeatherDraft} from './weatherCond'
import {emptyPlace, getLimits, isComplete, type WeatherDraftAction, weatherDraftReducer} from './weatherDraft'
import {TemperatureStandard, WeatherSmartType} from './weatherKinds'

const {Temperature, Humidity, Weather, Sun} = WeatherSmartType
const {Celsius, Fahrenheit} = TemperatureStandard
const rain = 3

const home = {...emptyPlace, address: '5 Main Street'}
const homeInCelsius: WeatherDraftAction = {type: 'homeLoaded', standard: Celsius, place: home}
const homeInFahrenheit: WeatherDraftAction = {type: 'homeLoaded', standard: Fahrenheit, place: home}
const sliderMoved: WeatherDraftAction = {type: 'limitsMoved', limits: [0, 30]}

/** Opens a new condition and applies the actions to it. */
const edit = (params: WeatherParams, ...actions: WeatherDraftAction[]) =>
  actions.reduce(weatherDraftReducer, parseWeatherDraft(params))

test('moves the slider to the preset of a newly chosen rule', () => {
  const draft = edit({smartType: Temperature}, sliderMoved, {type: 'ruleChosen', rule: 'gt'})
  const presetAbove = [25, 40]
  expect(getLimits(draft)).toEqual(presetAbove)
})

test('resets temperature limits if the home uses Fahrenheit', () => {
  const draft = edit({smartType: Temperature}, sliderMoved, homeInFahrenheit)
  // A new condition is "below 77°F", and the slider starts at -8°F.
  const presetInFahrenheit = [-8, 77]
  expect(getLimits(draft)).toEqual(presetInFahrenheit)
})

test('keeps humidity limits if the home uses Fahrenheit', () => {
  const draft = edit({smartType: Humidity}, sliderMoved, homeInFahrenheit)
  expect(draft).toMatchObject({standard: Fahrenheit, limits: [0, 30]})
})

test('keeps a place that was picked before the home has loaded', () => {
  const harbor = {...emptyPlace, address: '3 Harbor Road'}
  const draft = edit({smartType: Humidity}, {type: 'placePicked', place: harbor}, homeInCelsius)
  expect(draft.place).toEqual(harbor)
})

test.each([
  ['a place', edit({smartType: Humidity})],
  // Only conditions that start the automation have a rule from the beginning.
  ['a rule', edit({smartType: Humidity, type: WeatherUse.Status}, homeInCelsius)],
  ['a kind of weather', edit({smartType: Weather}, homeInCelsius)],
  ['a choice of sunrise or sunset', edit({smartType: Sun}, homeInCelsius)],
])('is incomplete without %s', (_missing, draft) => {
  expect(isComplete(draft)).toBe(false)
})

test.each<[string, WeatherParams, WeatherDraftAction]>([
  ['a kind of weather', {smartType: Weather}, {type: 'valueChosen', smartValue: rain}],
  ['an offset of 0 from sunrise', {smartType: Sun}, {type: 'valueChosen', smartValue: SunEvent.Sunrise, offset: 0}],
])('is complete with %s', (_choice, params, choice) => {
  expect(isComplete(edit(params, homeInCelsius, choice))).toBe(true)
})
