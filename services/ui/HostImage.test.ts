import {expect, test, vi} from 'vitest'
// The extension selects the version for phones instead of `HostImage.web.ts`.
import {HostImage} from './HostImage.ts'

vi.mock('@app/runtime/edition/edition', () => ({edition: {config: {pictureView: 'HostPicture'}}}))
vi.mock('react-native', () => ({
  UIManager: {getViewManagerConfig: (name: string) => name === 'HostPicture'},
  requireNativeComponent: (name: string) => name,
}))

test('HostImage is the native view that the edition names', () => {
  expect(HostImage).toBe('HostPicture')
})
