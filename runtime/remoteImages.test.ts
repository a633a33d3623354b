import {beforeEach, expect, test} from 'vitest'
import {createRemoteImages, getPluginImageFolder} from './remoteImages'
import {session} from './session'

beforeEach(() => void Object.assign(session, {frontResourceHost: 'front.example', appid: '70'}))

const remoteImages = createRemoteImages(
  `
  lamp door
  sun
`,
  {path: () => getPluginImageFolder('Key'), files: {sun: 'sun light.png'}},
)

test('builds image URLs from the host, the folder and the file name', () => {
  expect(remoteImages.source('lamp').uri).toBe('https://front.example/webfrontstatic/70/Key/app/lamp.png')
  expect(remoteImages.source('sun').uri).toMatch('/app/sun light.png')
})

test.each([
  ['door', true],
  ['moon', false],
  ['constructor', false],
  [undefined, false],
])('tells whether the folder contains an image named %s: %s', (name, expected) => {
  expect(remoteImages.has(name)).toBe(expected)
})
