import {mockHost} from '@app/workbench/test/mockHost'
import {NativeModules} from 'react-native'
import {beforeEach, expect, test, vi} from 'vitest'
import {emitHostEvent} from '../bridge/hostEvents'
import {encryptByBase64} from '../request/codec'
import {requireSignIn} from './requireSignIn'

/** Sign-in record of the host. Its username is empty while the user is signed out. */
const signIn = {username: '', clientUA: encryptByBase64({})}
let host: ReturnType<typeof mockHost>

beforeEach(() => {
  signIn.username = ''
  host = mockHost({'common/getOauthInfo': signIn, 'common/getUserInfo': {}, 'common/pushLogin': true})
  // On iOS, this module sends the event below.
  NativeModules.SBRNContainerState = {}
})

const countSignInPages = () => host.calledPaths.filter(path => path === 'common/pushLogin').length

const plugin = {moduleKey: 'offers', bundle: {name: 'offers', version: '1'}}
const openView = (closeSignal = new AbortController().signal) =>
  requireSignIn(plugin, {component: 'Banner', props: {}}, closeSignal)

/** Returns from the sign-in page, once this many views have reported that they need a user. */
async function comeBack({reports}: {reports: number}) {
  await vi.waitFor(() => expect(host.records).toHaveLength(reports))
  emitHostEvent('SBRNContainerOnStateChange', {state: 'SBRNContainerStateChangeEventOnResume'})
}

test('opens no sign-in page if the user is signed in', async () => {
  signIn.username = 'ann'
  expect(await openView()).toBe(true)
  expect(countSignInPages()).toBe(0)
})

test.each([
  ['accepts a user who has signed in on that page', {username: 'ann', isAccepted: true}],
  ['refuses a user who comes back without signing in', {username: '', isAccepted: false}],
])('%s', async (_case, {username, isAccepted}) => {
  const result = openView()
  await vi.waitFor(() => expect(countSignInPages()).toBe(1))
  signIn.username = username
  await comeBack({reports: 1})
  expect(await result).toBe(isAccepted)
})

test('opens only one sign-in page for several views', async () => {
  const views = [openView(), openView()]
  await comeBack({reports: 2})
  await Promise.all(views)
  expect(countSignInPages()).toBe(1)
})

test('stops waiting when the view closes, and opens a new sign-in page for the next one', async () => {
  const closing = new AbortController()
  const closedView = openView(closing.signal)
  await vi.waitFor(() => expect(countSignInPages()).toBe(1))
  closing.abort()
  expect(await closedView).toBe(false)

  const nextView = openView()
  await comeBack({reports: 2})
  await nextView
  expect(countSignInPages()).toBe(2)
})
