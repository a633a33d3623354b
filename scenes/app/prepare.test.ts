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
  getUserCanaryInfo: async () => ({}),
}))

const clientUA = btoa(JSON.stringify({language: 'ar-EG', timezoneOffset: 7200, appid: '70'}))
const cabin = {familyId: 12, name: 'Cabin', role: 'member'}

const home = {familyId: 'f1', name: 'Home', role: 'owner'}

interface Start {
  /** Home that is selected in the host app. */
  selected?: object
  hostFails?: boolean
  /** The user's homes on the server. */
  families?: object[]
  /** Launch parameters. */
  params?: Record<string, unknown>
}

/** Prepares the plug-in and returns its app state. */
async function start({selected = home, hostFails = false, families = [cabin], params = {}}: Start) {
  cloud.families = families
  mockHost({
    'common/getOauthInfo': {host: 'api.example', username: 'anna', clientUA, frontResourceHost: 'front.example'},
    'common/getUserInfo': {userId: 'u1'},
    ...(hostFails ? {} : {'deviceHome/getCurrentFamilyInfo': selected}),
  })
  await session.refresh()
  await initI18n({tables: sceneTables}, session.lang)
  await prepare({component: 'Home', props: {}, params})
  return readApp()
}

test('stores the session and the text direction in the app state', async () => {
  const app = await start({})
  expect(app).toMatchObject({host: 'api.example', userId: 'u1', frontResourceHost: 'front.example'})
  expect(app).toMatchObject({language: 'ar', isRTL: true, timezoneOffset: 7200, appid: '70'})
})

test('fills in defaults for missing launch parameters', async () => {
  const app = await start({params: {enter_from: 'Mine'}})
  expect(app).toMatchObject({enterFrom: 'Mine', createType: 'config', index: 0})
})

test("doesn't let launch parameters replace the signed-in user", async () => {
  const app = await start({params: {host: 'evil.example', userId: 'other'}})
  expect(app).toMatchObject({host: 'api.example', userId: 'u1'})
})

const firstHome = {familyId: cabin.familyId, role: cabin.role, familyName: cabin.name}

test.each<[string, Start, object]>([
  [
    "prefers the host's home to the one in the launch parameters",
    {params: {familyId: 'f9'}},
    {familyId: 'f1', familyName: 'Home', role: 'owner'},
  ],
  ["falls back to the user's first home if the host has none selected", {selected: {familyId: '-1'}}, firstHome],
  ["falls back to the user's first home if the call to the host fails", {hostFails: true}, firstHome],
  ["falls back to the user's first home if the host's home has an invalid ID", {selected: {familyId: true}}, firstHome],
  [
    'uses the home in the launch parameters if the host has none selected',
    {selected: {}, params: {familyId: 'f9'}},
    {familyId: 'f9'},
  ],
  ['uses the ID -1 if there is no home', {selected: {}, families: []}, {familyId: '-1', role: 'owner', familyName: ''}],
  // `bizFamilyId` is the home to show instead of the current one.
  [
    'looks up the name and role of the home in `bizFamilyId`',
    {params: {bizFamilyId: '12'}},
    {bizFamilyName: 'Cabin', bizRole: 'member'},
  ],
  [
    'leaves the name and role empty if the home in `bizFamilyId` is unknown',
    {params: {bizFamilyId: '13'}},
    {bizFamilyName: '', bizRole: ''},
  ],
])('%s', async (_case, given, expected) => {
  expect(await start(given)).toMatchObject(expected)
})
