import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {showcaseTables} from '@app/texts/showcase/tables'
import type {PhoneSettings} from '@app/workbench/host/types'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {readApp} from '../core/appModel'
import {prepare} from './prepare'

async function start(settings: Partial<PhoneSettings>, params = {}) {
  const phone = await signIn(settings)
  await initI18n({tables: showcaseTables}, session.lang)
  await prepare({component: 'ItemScreen', props: {}, params})
  return phone
}

test.each([
  ['ar-EG', {language: 'ar', isRTL: true, imageFlipStyle: {transform: [{rotateY: '180deg'}]}}],
  ['pt-BR', {language: 'pt_BR', isRTL: false, imageFlipStyle: {}}],
  ['zh-HK', {language: 'zh_TW', isRTL: false}],
])('derives language and text direction from the locale %s', async (language, expected) => {
  await start({language, dark: true})
  expect(readApp()).toMatchObject({...expected, theme: 'black', countryCode: 'US'})
})

test('takes the product from the launch parameters, but not the signed-in user', async () => {
  const params = {goodsId: '201', productId: 'p', devCatalog: 'Chime', username: 'eve', host: 'https://eve.example'}
  const {user} = await start({}, params)
  expect(readApp()).toMatchObject({goodsId: '201', deviceType: 'iot', isIot: true, isChime: true, isQrShare: false})
  expect(readApp()).toMatchObject({username: user, theme: 'yellow'})
  await start({})
  expect(readApp()).toMatchObject({productId: '', isChime: false, isIot: false})
})
