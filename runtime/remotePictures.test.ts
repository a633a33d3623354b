import {beforeEach, expect, test} from 'vitest'
import {pluginFolder, remotePictures} from './remotePictures'
import {session} from './session'

beforeEach(() => void Object.assign(session, {frontResourceHost: 'front.example', appid: '70'}))

const pictures = remotePictures(
  `
  lamp door
  sun
`,
  {path: () => pluginFolder('Key'), files: {sun: 'sun light.png'}},
)

test('a picture lies in its folder on the host of front resources, under its own or another name', () => {
  expect(pictures.source('lamp').uri).toBe('https://front.example/webfrontstatic/70/Key/app/lamp.png')
  expect(pictures.source('sun').uri).toMatch('/app/sun light.png')
  expect(['door', 'moon', 'constructor', undefined].map(pictures.has)).toEqual([true, false, false, false])
})

test('all of them stay the same records until the host names another address', () => {
  const all = pictures.all()
  expect(Object.keys(all)).toEqual(['lamp', 'door', 'sun'])
  expect(pictures.all()).toBe(all)
  Object.assign(session, {frontResourceHost: 'other.example'})
  expect(pictures.all().door.uri).toMatch(/^https:\/\/other\.example\//)
})
