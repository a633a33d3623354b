import {fireEvent, render, screen} from '@testing-library/react'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {expect, test} from 'vitest'
import {ExecuteStatus} from '../core/executeStatus'
import {RunList} from './RunList'
import type {RunDay} from './runLog'
import type {RunLog} from './useRunLog'

/** Returns a day on which one scene ran and controlled one device. */
const buildDay = ({day, scene, device}: {day: string; scene: string; device: string}): RunDay => {
  const action = {entityType: 'DEVICE', name: device, exterior: [], cmdProperties: []}
  return {
    day,
    data: [{id: scene, sceneName: scene, executeTime: 0, executeStatus: ExecuteStatus.Done, executeDetails: [action]}],
  }
}

const List = ({days}: {days: RunDay[]}) => {
  const log: RunLog = {
    days,
    hasMore: false,
    status: 'ready',
    reload: async () => {},
    refetch() {},
    change() {},
    loadMore() {},
  }
  return (
    <SafeAreaInsetsContext value={{top: 0, right: 0, bottom: 0, left: 0}}>
      <RunList log={log} canDelete={false} onStop={() => {}} onDelete={() => {}} />
    </SafeAreaInsetsContext>
  )
}

test('keeps the same run expanded when a new day appears above it', () => {
  const monday = buildDay({day: '2026-03-09', scene: 'Good night', device: 'Lamp'})
  const tuesday = buildDay({day: '2026-03-10', scene: 'Wake up', device: 'Blinds'})

  const {rerender} = render(<List days={[monday]} />)
  fireEvent.click(screen.getByRole('button', {name: 'Good night'}))
  expect(screen.getByText('Lamp')).toBeTruthy()

  rerender(<List days={[tuesday, monday]} />)
  expect(screen.getByText('Wake up')).toBeTruthy()
  expect(screen.getByText('Lamp')).toBeTruthy()
  expect(screen.queryByText('Blinds')).toBeNull()
})
