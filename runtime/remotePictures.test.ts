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

test("builds image URLs from the host, the folder and the image's own or another file name", () => {
  expect(pictures.source('lamp').uri).toBe('https://front.example/webfrontstatic/70/Key/app/lamp.png')
  expect(pictures.source('sun').uri).toMatch('/app/sun light.png')
  expect(['door', 'moon', 'constructor', undefined].map(pictures.has)).toEqual([true, false, false, false])
})

test('returns the same objects until the host address changes', () => {
  const all = pictures.all()
  expect(Object.keys(all)).toEqual(['lamp', 'door', 'sun'])
  expect(pictures.all()).toBe(all)
  Object.assign(session, {frontResourceHost: 'other.example'})
  expect(pictures.all().door.uri).toMatch(/^https:\/\/other\.example\//)
})
