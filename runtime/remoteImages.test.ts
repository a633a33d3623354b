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
  expect(['door', 'moon', 'constructor', undefined].map(remoteImages.has)).toEqual([true, false, false, false])
})

test('returns the same objects until the host address changes', () => {
  const all = remoteImages.all()
  expect(Object.keys(all)).toEqual(['lamp', 'door', 'sun'])
  expect(remoteImages.all()).toBe(all)
  Object.assign(session, {frontResourceHost: 'other.example'})
  expect(remoteImages.all().door.uri).toMatch(/^https:\/\/other\.example\//)
})
