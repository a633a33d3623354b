import {session} from '@app/runtime/session'
import {beforeAll, expect, test} from 'vitest'
import {getActionIcon, getSceneImage} from './getSceneImage'

beforeAll(() => {
  Object.assign(session, {frontResourceHost: 'front.example', appid: '70'})
})

const getFileName = (source: {uri: string} | undefined) => source?.uri.split('/').at(-1)

test.each([
  ['its own image', 'smart_mode_night', 'smart_mode_night.png'],
  ['the image that has replaced a former one', 'home_control_icon_yingyin', 'smart_mode_custom_movie.png'],
  ['a house if it has no image', '', 'smart_mode_home.png'],
  ['a house if its image is unknown', 'gone', 'smart_mode_home.png'],
])('a scene has %s', (_case, picture, fileName) => {
  expect(getFileName(getSceneImage(picture))).toBe(fileName)
})

/** Turns on privacy mode, which closes the camera. */
const privacyMode = {key: '13100', totalKey: '13100_1'}
const icon = 'https://x.example/a.png'

test.each([
  ['the image named by `iconIdentifier`', {iconIdentifier: 'smart_icon_on', icon}, 'smart_icon_on@2x.png'],
  ['the URL in `icon` if that name is unknown', {iconIdentifier: 'unknown', icon}, 'a.png'],
  ['the image for its code if it has neither', {}, 'smart_icon_yinsi_off@2x.png'],
])('a setting has %s', (_case, fields, fileName) => {
  expect(getFileName(getActionIcon({...privacyMode, ...fields}))).toBe(fileName)
})

test("a setting made in a device's own plug-in has an image of its own", () => {
  // The plug-in returns the setting's text as `show`, here "Clean".
  expect(getFileName(getActionIcon({key: 'show', totalKey: 'show_Clean'}))).toBe('smart_icon_transfer@2x.png')
})
