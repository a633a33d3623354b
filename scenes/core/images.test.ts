import {session} from '@app/runtime/session'
import {beforeAll, expect, test} from 'vitest'
import {getImageSource, getRemoteSourceUri, getVelariImageUri} from './images'

beforeAll(() => {
  Object.assign(session, {frontResourceHost: 'front.example', appid: '70'})
})

const remoteFolder = 'https://front.example/webfrontstatic/70/ZadudidarazUrede/app/'

test('builds image URLs on the front resource host', () => {
  expect(getRemoteSourceUri('smart_mode_click').uri).toBe(`${remoteFolder}smart_mode_manual.png`)
  expect(getVelariImageUri('siri').uri).toMatch(
    /^https:\/\/front\.example\/webfrontstatic\/[0-9a-f]{32}_\d{8}\/siri@2x\.png$/,
  )
  expect(getVelariImageUri('checkN')).toEqual(getVelariImageUri('checkBox'))
})

test.each([
  ['a URL', 'https://x.example/a.png', 'https://x.example/a.png'],
  ['an image source', {uri: 'http://x.example/a.png'}, 'http://x.example/a.png'],
  ['a known name', 'smart_mode_sleep', `${remoteFolder}smart_mode_sleep.png`],
  ['an unknown name', 'nothing', undefined],
  ['undefined', undefined, undefined],
])('returns the image, if any, of a record whose icon is %s', (_case, icon, uri) => {
  expect(getImageSource(icon)?.uri).toBe(uri)
})
