import {initI18n} from '@app/runtime/i18n/initI18n'
import {createStorage} from '@app/runtime/storage/createStorage'
import {sceneTables} from '@app/texts/scenes/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {beforeEach, expect, test} from 'vitest'
import {dispatch} from '../../core/appModel'
import {GuidePopup} from './GuidePopup'

const spaceName = 'guide-test'

/** Opens a screen with the guides for "Home". */
const open = (props: {elementId?: string} = {}) =>
  render(<GuidePopup spaceName={spaceName} {...props} />, {wrapper: createScreen({name: 'Home'}).wrapper})

let phone: ReturnType<typeof simulatePhone>
beforeEach(async () => {
  phone = simulatePhone()
  await initI18n({tables: sceneTables}, 'en')
  await createStorage({namespace: spaceName}).save('ZadudidarazUrede_home_addBtn_as023i', {
    width: 32,
    height: 32,
    fx: 340,
    fy: 50,
  })
})

test('shows each user a guide once, page by page, and then highlights the element it describes', async () => {
  dispatch.app.update({userId: 'anna'})
  const first = open()
  await screen.findByText('A home that works for you')
  fireEvent.click(screen.getByText('Next'))
  await screen.findByText('Create your first scene')
  fireEvent.click(screen.getByRole('button', {name: 'Close'}))
  fireEvent.click(await screen.findByTestId('guide-highlight'))
  await waitFor(() => expect(screen.queryByTestId('guide-highlight')).toBeNull())
  first.unmount()

  const second = open()
  await expect(screen.findByText('A home that works for you', {}, {timeout: 200})).rejects.toThrow()
  second.unmount()

  dispatch.app.update({userId: 'ben'})
  open()
  await screen.findByText('A home that works for you')
})

test('highlights a given element immediately, without a request', async () => {
  open({elementId: 'ZadudidarazUrede_home_addBtn_as023i'})
  await screen.findByTestId('guide-highlight')
  expect(phone.entries('request')).toHaveLength(0)
})
