import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {CameraNames} from './CameraNames'

await initI18n({tables: planStoreTables}, 'en-US')

test.each([
  ['both lenses of a camera', {channelIds: ['0', '1'], labels: ['Pan-Tilt Lens', 'Fixed Lens']}],
  ['the second lens if the plan covers only that one', {channelIds: ['1'], labels: ['Fixed Lens']}],
])('labels %s', (_case, {channelIds, labels}) => {
  const channels = channelIds.map(channelId => ({deviceId: 'camera', channelId}))
  render(<CameraNames device={{deviceId: 'camera', channels}} />)
  expect(screen.getAllByText(/Lens/).map(({textContent}) => textContent)).toEqual(labels)
})
