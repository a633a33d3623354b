import {initI18n} from '@app/runtime/i18n/initI18n'
import {createStorage} from '@app/runtime/storage/createStorage'
import {sceneTables} from '@app/texts/scenes/tables'
import type {Phone} from '@app/workbench/host/createPhone'
import {createScreen} from '@app/workbench/test/createScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {skipThrottle} from '@app/workbench/test/skipThrottle'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {beforeEach, expect, test} from 'vitest'
import {dispatch} from '../../core/appModel'
import {GuidePopup} from './GuidePopup'

const spaceName = 'guide-test'
/** Element that the sample guide describes. */
const addButton = 'ZadudidarazUrede_home_addBtn_as023i'

const openGuide = (props: {elementId?: string} = {}) =>
  render(<GuidePopup spaceName={spaceName} {...props} />, {wrapper: createScreen({name: 'Home'}).wrapper})
const close = () => fireEvent.click(screen.getByRole('button', {name: 'Close'}))

let phone: Phone
beforeEach(async () => {
  phone = simulatePhone()
  await initI18n({tables: sceneTables}, 'en')
  // The highlight needs the position of the element, which the home screen stores.
  await createStorage({namespace: spaceName}).save(addButton, {width: 32, height: 32, fx: 340, fy: 50})
})

test('leads from page to page, and then to the element that the guide describes', async () => {
  skipThrottle()
  // Without a user, no guide is shown.
  dispatch.app.update({userId: 'reader'})
  openGuide()
  await screen.findByText('A home that works for you')
  fireEvent.click(screen.getByText('Next'))
  await screen.findByText('Create your first scene')
  fireEvent.click(screen.getByText('Show me'))
  fireEvent.click(await screen.findByTestId('guide-highlight'))
  await waitFor(() => expect(screen.queryByTestId('guide-highlight')).toBeNull())
})

test('shows each guide to each user once', async () => {
  const createGuide = (title: string) => ({id: title, screenName: 'Home', pageList: [{title}]})
  const guideList = [createGuide('Your scenes'), createGuide('Your log')]
  await phone.cloud({answers: {'common.service.GetFunctionGuide': {guideList}}})
  async function expectGuide(userId: string, title: string) {
    dispatch.app.update({userId})
    const {unmount} = openGuide()
    await screen.findByText(title)
    close()
    unmount()
  }
  await expectGuide('anna', 'Your scenes')
  await expectGuide('anna', 'Your log')
  await expectGuide('ben', 'Your scenes')
})

test('highlights a given element immediately, without a request', async () => {
  openGuide({elementId: addButton})
  await screen.findByTestId('guide-highlight')
  expect(phone.requests()).toEqual([])
})
