import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {SceneRoot} from '../app/plugin'
// Preload the screens so that they open before the test times out.
import './SiriFamilyList'
import './SiriShortcutList'

const GET_HOMES = 'family.manager.UserFamilyGet'

test('offers the cached homes for a shortcut while offline', async () => {
  const phone = simulatePhone()
  openComponent(SceneRoot, 'SiriShortcutList')
  // Hidden from screen readers, because the guide covers the page.
  const add = await screen.findByRole('button', {name: 'Add: Play all devices', hidden: true})
  await waitFor(() => expect(phone.requests(GET_HOMES).at(-1)?.status).toBe(200))
  phone.set({network: 'none'})
  fireEvent.click(add)
  await waitFor(() => expect(phone.requests(GET_HOMES).at(-1)?.status).toBe(0))
  fireEvent.click(await screen.findByRole('radio', {name: /Cabin/}))
  screen.getByRole('radio', {name: /Cabin/, checked: true})
})
