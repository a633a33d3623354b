import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen} from '@testing-library/react'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {expect, test} from 'vitest'
import {RunList} from './RunList'
import type {RunDay} from './runLog'

test('keeps a run expanded when a new day appears above it', () => {
  simulatePhone()
  const day = (id: number, name: string): RunDay => {
    const action = {entityType: 'DEVICE', name, exterior: [], cmdProperties: []}
    return {day: `2026-03-0${id}`, data: [{id, sceneName: `Run ${id}`, executeDetails: [action]}] as never}
  }
  const list = (days: RunDay[]) => (
    <SafeAreaInsetsContext value={{top: 0, right: 0, bottom: 0, left: 0}}>
      <RunList
        days={days}
        hasMore={false}
        isFailed={false}
        canDelete={false}
        emptyView={undefined}
        reload={async () => {}}
        loadMore={() => {}}
        onStop={() => {}}
        onDelete={() => {}}
      />
    </SafeAreaInsetsContext>
  )
  const {rerender} = render(list([day(1, 'Lamp')]))
  fireEvent.click(screen.getByRole('button', {name: /Run 1/}))
  screen.getByText('Lamp')
  rerender(list([day(2, 'Camera'), day(1, 'Lamp')]))
  screen.getByText('Run 2')
  screen.getByText('Lamp')
  expect(screen.queryByText('Camera')).toBeNull()
})
