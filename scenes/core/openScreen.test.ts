import {isAndroid} from '@app/runtime/phone/isAndroid'
import {beforeEach, describe, expect, test, vi} from 'vitest'
import {startModule} from './bridge'
import {isSecondaryModule} from './isSecondaryModule'
import {openScreen} from './openScreen'

vi.mock('./isSecondaryModule', () => ({isSecondaryModule: vi.fn()}))
vi.mock('@app/runtime/phone/isAndroid', () => ({isAndroid: vi.fn()}))
vi.mock('./bridge', () => ({startModule: vi.fn(async () => undefined)}))

beforeEach(() => void vi.clearAllMocks())

const params = {selectedSceneInfo: {name: 'Tea & toast'}}
const container = {mk: 'ZadudidarazUrede', mn: 'EditScene', statusBarStyle: '0'}

describe('a plug-in that the user has opened as a page', () => {
  beforeEach(() => void vi.mocked(isSecondaryModule).mockReturnValue(true))

  test('opens a screen on the current stack', () => {
    const push = vi.fn()
    openScreen({push}, 'EditScene', params, {encodeScene: true})
    expect(push).toHaveBeenCalledExactlyOnceWith('EditScene', params)
    expect(startModule).not.toHaveBeenCalled()
  })

  test('opens a new container if the caller requires one', () => {
    const push = vi.fn()
    openScreen({push}, 'EditScene', params, {container: true})
    expect(startModule).toHaveBeenCalledExactlyOnceWith({...container, ext: params})
    expect(push).not.toHaveBeenCalled()
  })
})

describe("a plug-in that is one of the host app's tabs", () => {
  beforeEach(() => void vi.mocked(isSecondaryModule).mockReturnValue(false))

  test.each([
    ['as it is on iOS', {android: false, ext: params}],
    [
      'URL-encoded on Android',
      {
        // Otherwise, Android would cut off the scene at the "&".
        android: true,
        ext: {selectedSceneInfo: '%7B%22name%22%3A%22Tea%20%26%20toast%22%7D', _un_decode_param: true},
      },
    ],
  ])('opens a new container and passes the scene %s', (_case, {android, ext}) => {
    vi.mocked(isAndroid).mockReturnValue(android)
    openScreen({push: vi.fn()}, 'EditScene', params, {encodeScene: true})
    expect(startModule).toHaveBeenCalledExactlyOnceWith({...container, _un_decode_param: android, ext})
  })
})
