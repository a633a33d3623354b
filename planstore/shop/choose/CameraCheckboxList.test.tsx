import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import {useCameraSelection} from '../../common/devices/useCameraSelection'
import {CameraCheckboxList} from './CameraCheckboxList'
import type {CameraPages} from './useCameraPages'

vi.mock('../../core/track/usePlanTracking', () => ({usePlanTracking: () => ({sendScreenSlide() {}})}))
beforeEach(() => initI18n({tables: planStoreTables}, 'en-US'))

const read = vi.fn()
const onFull = vi.fn()
const camera = (deviceName: string) =>
  Object.defineProperty({deviceId: deviceName, key: deviceName, deviceName}, 'deviceModelPic', {
    enumerable: true,
    get: () => void read(deviceName),
  })
const pages: CameraPages = {
  items: ['Porch', 'Hall', 'Yard'].map(camera),
  hasNext: false,
  busy: false,
  failed: false,
  known: true,
  reload: async () => {},
  more: async () => {},
  retry: async () => {},
  onScroll() {},
  onEndReached() {},
}

function Choice() {
  const {chosen, toggle} = useCameraSelection({limit: 2, onFull})
  return <CameraCheckboxList cameras={pages} chosen={chosen} onToggle={toggle} elementId="row" screenName="cameras" />
}

test('rerenders only the tapped row, and no row if the selection is full', () => {
  simulatePhone()
  render(<Choice />)
  expect(new Set(read.mock.calls.flat())).toEqual(new Set(['Porch', 'Hall', 'Yard']))
  const drawnBy = (name: string) => {
    read.mockClear()
    fireEvent.click(screen.getByRole('checkbox', {name}))
    return [...new Set(read.mock.calls.flat())]
  }
  expect([drawnBy('Porch'), drawnBy('Hall'), drawnBy('Yard')]).toEqual([['Porch'], ['Hall'], []])
  expect(onFull).toHaveBeenCalledOnce()
})
