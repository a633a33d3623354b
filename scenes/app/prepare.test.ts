import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {sceneTables} from '@app/texts/scenes/tables'
import {fakeHost} from '@app/workbench/test/fakeHost'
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
  /** Nothing: the host refuses to say. */
  family?: object | undefined
  families?: object[]
  params?: Record<string, unknown>
}

async function start({family, families = [cabin], params = {}}: Given) {
  cloud.families = families
  fakeHost({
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

test('the state says who is signed in, in which direction to read, and why the page opened', async () => {
  const app = await start({family: home, params: {enter_from: 'Mine', host: 'evil.example', userId: 'other'}})
  expect(app).toMatchObject({host: 'api.example', userId: 'u1', frontResourceHost: 'front.example'})
  expect(app).toMatchObject({language: 'ar', isRTL: true, timezoneOffset: 7200, appid: '70'})
  expect(app).toMatchObject({enterFrom: 'Mine', createType: 'config', index: 0, familyId: 'f1', familyName: 'Home'})
})

test.each<[string, Given, object]>([
  ['the host names the family', {family: home, params: {familyId: 'f9'}}, {familyId: 'f1', role: 'owner'}],
  ['the host names none', {family: {familyId: '-1'}}, {familyId: 12, role: 'member', familyName: 'Cabin'}],
  ['the host refuses to say', {}, {familyId: 12, role: 'member', familyName: 'Cabin'}],
  ['the opener names one, the host none', {family: {}, params: {familyId: 'f9'}}, {familyId: 'f9'}],
  ['there is none at all', {family: {}, families: []}, {familyId: '-1', role: 'owner', familyName: ''}],
  [
    "the opener's family lacks a name",
    {family: home, params: {bizFamilyId: '12'}},
    {bizFamilyName: 'Cabin', bizRole: 'member'},
  ],
  ["the opener's family is unknown", {family: home, params: {bizFamilyId: '13'}}, {bizFamilyName: '', bizRole: ''}],
  ['the host names an odd one', {family: {familyId: true}}, {familyId: 12}],
])('%s', async (_case, given, expected) => {
  expect(await start(given)).toMatchObject(expected)
})
