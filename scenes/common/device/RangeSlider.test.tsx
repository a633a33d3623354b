import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {fireEvent, render, screen} from '@testing-library/react'
import {Dimensions} from 'react-native'
import {expect, test, vi} from 'vitest'
import {RangeSlider} from './RangeSlider'

test('each end of a range has a name of its own', async () => {
  await initI18n({tables: sceneTables}, 'en')
  render(<RangeSlider label="Temperature" rule="in" value={[10, 20]} />)
  screen.getByRole('slider', {name: 'Temperature: Start'})
  screen.getByRole('slider', {name: 'Temperature: End'})
})

test('a marker stays where its own finger had it, also when an Android takes that away, without telling a place', () => {
  const onChange = vi.fn()
  // One point of the screen for each value.
  const indent = Dimensions.get('window').width - 100
  render(<RangeSlider label="Humidity" rule="in" value={[10, 90]} indent={indent} onChange={onChange} />)
  const marker = screen.getAllByRole('slider')[0] as HTMLElement
  const finger = (identifier: number, pageX: number) => ({identifier, target: marker, pageX})
  const [own, moved, other] = [finger(0, 500), finger(0, 530), finger(1, 550)]
  fireEvent.touchStart(marker, {touches: [own], changedTouches: [own]})
  fireEvent.touchMove(marker, {touches: [moved], changedTouches: [moved]})
  fireEvent.touchStart(marker, {touches: [moved, other], changedTouches: [other]})
  fireEvent.touchMove(marker, {touches: [moved, other], changedTouches: [other]})
  fireEvent.touchCancel(marker, {touches: [], changedTouches: [finger(0, 0)]})
  expect(onChange.mock.calls).toEqual([[[40, 90]]])
})
