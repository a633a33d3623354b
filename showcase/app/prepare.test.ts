import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {showcaseTables} from '@app/texts/showcase/tables'
import type {PhoneSettings} from '@app/workbench/host/types'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {readApp} from '../core/appModel'
import {progressStore} from '../core/progressStore'
import {prepare} from './prepare'

interface StartOptions {
  settings?: Partial<PhoneSettings>
  /** Launch parameters from the host app. */
  params?: BridgeParams
}

async function start({settings, params = {}}: StartOptions = {}) {
  await signIn(settings)
  await initI18n({tables: showcaseTables}, session.lang)
  await prepare({component: 'ItemScreen', props: {}, params})
}

test.each([
  ['ar-EG', {language: 'ar', isRTL: true, imageFlipStyle: {transform: [{rotateY: '180deg'}]}}],
  ['pt-BR', {language: 'pt_BR', isRTL: false, imageFlipStyle: {}}],
  ['zh-HK', {language: 'zh_TW', isRTL: false, imageFlipStyle: {}}],
])('derives language and text direction from the locale %s', async (language, expected) => {
  await start({settings: {language}})
  expect(readApp()).toMatchObject(expected)
})

// The UI kit calls its dark theme "black" and its light theme "yellow".
test.each([
  ['dark', {dark: true, theme: 'black'}],
  ['light', {dark: false, theme: 'yellow'}],
])('uses the %s theme if the host app does', async (_mode, {dark, theme}) => {
  await start({settings: {dark}})
  expect(readApp().theme).toBe(theme)
})

test('takes the user and the server from the host app, even if launch parameters name others', async () => {
  await start({settings: {country: 'US'}, params: {username: 'eve', host: 'https://eve.example'}})
  expect(readApp()).toMatchObject({username: session.username, host: session.host, countryCode: 'US'})
})

test.each([
  ['the product to show', {goodsId: '201'}, {goodsId: '201', isIot: false, isQrShare: false}],
  ['an IoT device', {productId: 'p'}, {deviceType: 'iot', isIot: true}],
  ['a chime', {devCatalog: 'Chime'}, {isChime: true}],
])('takes %s from the launch parameters', async (_what, params, expected) => {
  await start({params})
  expect(readApp()).toMatchObject(expected)
})

test('forgets the device of the previous start', async () => {
  await start({params: {productId: 'p', devCatalog: 'Chime'}})
  await start()
  expect(readApp()).toMatchObject({productId: '', isChime: false, isIot: false})
})

test('shows the same video again if Android has ended the feed in the background', async () => {
  await signIn()
  const params = {videoUrl: 'v', currentTime: 0, isMuted: true, productInfo: {productId: 7}}
  await prepare({component: 'VideoScreen', props: {isRestored: true}, params})
  expect(await progressStore.takeEntry()).toMatchObject({video: {productId: 7, videoUrl: 'v'}})
})
