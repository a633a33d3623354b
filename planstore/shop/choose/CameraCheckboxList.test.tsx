import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen} from '@testing-library/react'
import {useCallback, useState} from 'react'
import {Text} from 'react-native'
import {beforeEach, expect, test} from 'vitest'
import {useCameraSelection} from '../../common/devices/useCameraSelection'
import {CameraCheckboxList} from './CameraCheckboxList'
import type {CameraPages} from './useCameraPages'

/** Names of the cameras whose rows have rendered. */
const renderedRows = new Set<string>()

/** Creates a camera that notices when its row renders, because the row then reads the camera's image. */
const createCamera = (deviceName: string) => ({
  deviceId: deviceName,
  key: deviceName,
  deviceName,
  get deviceModelPic() {
    renderedRows.add(deviceName)
    return undefined
  },
})

const cameras: CameraPages = {
  items: ['Porch', 'Hall', 'Yard'].map(createCamera),
  hasNext: false,
  busy: false,
  failed: false,
  isLoaded: true,
  reload: async () => {},
  more: async () => {},
  retry: async () => {},
  onScroll() {},
  onEndReached() {},
}

/** Selection of up to two cameras, which tells the user when it is full. */
function CameraSelection() {
  const [isFull, setFull] = useState(false)
  // React Compiler, which keeps functions stable in the app, doesn't compile tests.
  const onFull = useCallback(() => setFull(true), [])
  const {chosen, toggle} = useCameraSelection({limit: 2, onFull})
  return (
    <>
      <CameraCheckboxList cameras={cameras} chosen={chosen} onToggle={toggle} elementId="row" screenName="cameras" />
      {isFull && <Text>Selection is full</Text>}
    </>
  )
}

const tapCamera = (name: string) => fireEvent.click(screen.getByRole('checkbox', {name}))

beforeEach(async () => {
  await initI18n({tables: planStoreTables}, 'en-US')
  simulatePhone()
})

test('rerenders only the tapped row', () => {
  render(<CameraSelection />)
  expect([...renderedRows]).toEqual(['Porch', 'Hall', 'Yard'])
  renderedRows.clear()
  tapCamera('Hall')
  expect([...renderedRows]).toEqual(['Hall'])
})

test('rerenders no row if the selection is full', () => {
  render(<CameraSelection />)
  tapCamera('Porch')
  tapCamera('Hall')
  renderedRows.clear()
  tapCamera('Yard')
  screen.getByText('Selection is full')
  expect([...renderedRows]).toEqual([])
})
