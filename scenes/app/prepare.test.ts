import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {sceneTables} from '@app/texts/scenes/tables'
import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test, vi} from 'vitest'
import {readApp} from '../core/appModel'
import {prepare} from './prepare'

const cloud = vi.hoisted(() => ({families: [] as object[]}))
vi.mock('../core/services/homeServices', () => ({
  getUserFamily: async () => cloud,
  getUserCanaryInfo: async () => ({newCanary: ['RivuzizIrezez']}),
}))

const clientUA = btoa(JSON.stringify({language: 'ar-EG', timezoneOffset: 7200, appid: '70'}))
const cabin = {familyId: 12, name: 'Cabin', role: 'member'}

interface Given {
  /** Current home as reported by the host. If undefined, the call to the host fails. */
  family?: object | undefined
  families?: object[]
  params?: Record<string, unknown>
}

async function start({family, families = [cabin], params = {}}: Given) {
  cloud.families = families
  mockHost({
    'common/getOauthInfo': {host: 'api.example', username: 'anna', clientUA, frontResourceHost: 'front.example'},
    'common/getUserInfo': {userId: 'u1'},
    ...(family && {'deviceHome/getCurrentFamilyInfo': family}),
  })
  await session.refresh()
  await initI18n({tables: sceneTables}, session.lang)
  await prepare({component: 'Home', props: {}, params})
  return readApp()
}

const home = {familyId: 'f1', name: 'Home', role: 'owner'}

test('stores the session, the text direction and the launch parameters in the app state', async () => {
  const app = await start({family: home, params: {enter_from: 'Mine', host: 'evil.example', userId: 'other'}})
  expect(app).toMatchObject({host: 'api.example', userId: 'u1', frontResourceHost: 'front.example'})
  expect(app).toMatchObject({language: 'ar', isRTL: true, timezoneOffset: 7200, appid: '70'})
  expect(app).toMatchObject({enterFrom: 'Mine', createType: 'config', index: 0, familyId: 'f1', familyName: 'Home'})
})

test.each<[string, Given, object]>([
  [
    "prefers the host's home to the one in the launch parameters",
    {family: home, params: {familyId: 'f9'}},
    {familyId: 'f1', role: 'owner'},
  ],
  [
    "falls back to the user's first home if the host has none selected",
    {family: {familyId: '-1'}},
    {familyId: 12, role: 'member', familyName: 'Cabin'},
  ],
  [
    "falls back to the user's first home if the call to the host fails",
    {},
    {familyId: 12, role: 'member', familyName: 'Cabin'},
  ],
  [
    'uses the home in the launch parameters if the host has none selected',
    {family: {}, params: {familyId: 'f9'}},
    {familyId: 'f9'},
  ],
  ['uses the ID -1 if there is no home', {family: {}, families: []}, {familyId: '-1', role: 'owner', familyName: ''}],
  [
    'looks up the name and role of the home in `bizFamilyId`',
    {family: home, params: {bizFamilyId: '12'}},
    {bizFamilyName: 'Cabin', bizRole: 'member'},
  ],
  [
    'leaves the name and role empty if the home in `bizFamilyId` is unknown',
    {family: home, params: {bizFamilyId: '13'}},
    {bizFamilyName: '', bizRole: ''},
  ],
  ['ignores an invalid home ID from the host', {family: {familyId: true}}, {familyId: 12}],
])('%s', async (_case, given, expected) => {
  expect(await start(given)).toMatchObject(expected)
})
