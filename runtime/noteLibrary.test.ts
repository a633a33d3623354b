import {fakeHost} from '@app/workbench/test/fakeHost'
import {expect, test} from 'vitest'
import {noteLibrary} from './noteLibrary'

test('records each library once, no matter how many places use it', () => {
  const {records} = fakeHost()
  for (const use of ['pictures', 'store', 'pictures'] as const) noteLibrary(use)
  expect(records.map(({package_name}) => package_name)).toEqual(['@app/kits', '@app/runtime'])
})
