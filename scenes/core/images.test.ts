import {session} from '@app/runtime/session'
import {beforeAll, describe, expect, test} from 'vitest'
import {getImageSource, getRemoteSourceUri, getVelariImageUri} from './images'

beforeAll(() => {
  Object.assign(session, {frontResourceHost: 'front.example', appid: '70'})
})

const pluginFolder = 'https://front.example/webfrontstatic/70/ZadudidarazUrede/app/'

test("finds an image whose file is named differently in the plug-in's folder", () => {
  expect(getRemoteSourceUri('smart_mode_click').uri).toBe(`${pluginFolder}smart_mode_manual.png`)
})

test('finds scene images in a folder named after its version', () => {
  const versionedFolder = /^https:\/\/front\.example\/webfrontstatic\/[0-9a-f]{32}_\d{8}\//
  const {uri} = getVelariImageUri('siri')
  expect(uri).toMatch(versionedFolder)
  expect(uri.replace(versionedFolder, '')).toBe('siri@2x.png')
})

test('finds the same image under two names', () => {
  // The server has only one file for both.
  expect(getVelariImageUri('checkN')).toEqual(getVelariImageUri('checkBox'))
})

describe("a record's icon", () => {
  test.each([
    ['a URL', 'https://x.example/a.png', 'https://x.example/a.png'],
    ['an image source', {uri: 'http://x.example/a.png'}, 'http://x.example/a.png'],
    ['the name of an image', 'smart_mode_sleep', `${pluginFolder}smart_mode_sleep.png`],
  ])('can be %s', (_case, icon, uri) => {
    expect(getImageSource(icon)).toEqual({uri})
  })

  test.each([
    ['an unknown name', 'no_such_image'],
    ['undefined', undefined],
  ])('has no image if it is %s', (_case, icon) => {
    expect(getImageSource(icon)).toBeUndefined()
  })
})
