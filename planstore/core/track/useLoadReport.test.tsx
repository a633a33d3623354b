import {mockHost} from '@app/workbench/test/mockHost'
import {act, renderHook, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {useLoadReport} from './useLoadReport'

/** Renders the hook for a screen. `getEvents` returns the analytics events of one type. */
function renderLoadReport(options: Parameters<typeof useLoadReport>[0]) {
  const {records} = mockHost()
  const {result} = renderHook(() => useLoadReport(options))
  return {report: result.current, getEvents: (id: string) => records.filter(({event_id}) => event_id === id)}
}

test('reports only the first load of a screen', async () => {
  const LOADED = 1
  const {report, getEvents} = renderLoadReport({screen: 'vSetting'})
  act(() => {
    report.loadEnded(true, 'cache')
    report.loadEnded(false)
  })
  // How long the load took, and whether it was successful.
  expect(getEvents('v_screen_loading')).toMatchObject([
    {v_screen_name: 'vSetting', v_loading_status: LOADED, v_loading_duration: expect.any(Number)},
  ])
  // How long the screen took to show content.
  await waitFor(() => expect(getEvents('f_screen_loading')).toMatchObject([{f_data_type: 'cache', f_render_total: 1}]))
})

test('lets a screen choose its name in its load event', async () => {
  const {report, getEvents} = renderLoadReport({screen: 'vSetting', loadEventName: 'settings'})
  act(() => report.loadEnded(true))
  await waitFor(() => expect(getEvents('f_screen_loading')).toMatchObject([{f_screen_name: 'settings'}]))
})

test('lets a screen choose the fields that identify the plug-in in its load event', async () => {
  const sender = {f_service_type: 'VIP'}
  const {report, getEvents} = renderLoadReport({screen: 'vStrategySelectDevice', sender})
  act(() => report.loadEnded(true))
  await waitFor(() => expect(getEvents('f_screen_loading')).toMatchObject([sender]))
  expect(getEvents('f_screen_loading')[0]).not.toHaveProperty('module')
})
