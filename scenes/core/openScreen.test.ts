import {expect, test, vi} from 'vitest'
import {openScreen} from './openScreen'

const host = vi.hoisted(() => ({isSecondary: false, isAndroid: false, opened: [] as unknown[]}))
vi.mock('./isSecondaryModule', () => ({isSecondaryModule: () => host.isSecondary}))
vi.mock('@app/runtime/phone/isAndroid', () => ({isAndroid: () => host.isAndroid}))
vi.mock('./bridge', () => ({startModule: async (params: unknown) => host.opened.push(params)}))

const scene = {selectedSceneInfo: {name: 'Tea & toast'}}
const container = {mk: 'ZadudidarazUrede', mn: 'EditScene', statusBarStyle: '0'}
const encoded = {selectedSceneInfo: '%7B%22name%22%3A%22Tea%20%26%20toast%22%7D', _un_decode_param: true}

test.each([
  ['pushes the screen onto the current stack', {isSecondary: true}, {encodeScene: true}, ['EditScene', scene]],
  [
    'opens a new container if the caller requires one',
    {isSecondary: true},
    {container: true},
    {...container, ext: scene},
  ],
  [
    "opens a new container if the stack isn't shared",
    {},
    {encodeScene: true},
    {...container, _un_decode_param: false, ext: scene},
  ],
  [
    'encodes the scene on Android',
    {isAndroid: true},
    {encodeScene: true},
    {...container, _un_decode_param: true, ext: encoded},
  ],
])('%s', (_case, given, options, expected) => {
  Object.assign(host, {isSecondary: false, isAndroid: false, opened: [], ...given})
  const push = (...to: unknown[]) => host.opened.push(to)
  openScreen({push}, 'EditScene', scene, options)
  expect(host.opened).toEqual([expected])
})
