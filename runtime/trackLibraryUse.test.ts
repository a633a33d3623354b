import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {trackLibraryUse} from './trackLibraryUse'

test('records each library once, no matter how many places use it', () => {
  const {records} = mockHost()
  for (const use of ['images', 'store', 'images'] as const) trackLibraryUse(use)
  // The packages that provide images and the store.
  expect(records.map(({package_name}) => package_name)).toEqual(['@app/kits', '@app/runtime'])
})
