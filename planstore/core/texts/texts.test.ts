import {session} from '@app/runtime/session'
import {expect, test} from 'vitest'
import {localizedLink} from './localizedLink'
import {getVideoUrlByLangugae} from './promotionVideo'

const links = [{default: 'default link'}, null, {en: 'English link'}, {fi: 'Finnish link'}, {PT_br: 'Brazilian link'}]

test.each([
  ['a language, whatever the region', 'en_US', 'English link'],
  ['a language, even if the region has the code of another one', 'en_FI', 'English link'],
  ['a regional language, whatever its case and separator', 'pt-BR', 'Brazilian link'],
  ['a language without a link', 'fr_FR', 'default link'],
  ['a language without a link whose code starts like another one', 'fil_PH', 'default link'],
])('finds the link for %s', (_case, language, link) => {
  expect(localizedLink(language, links)).toBe(link)
})

test('returns an empty link if the links are malformed', () => {
  expect(localizedLink('en_US', 'none')).toBe('')
})

test.each([
  ['a regional language', {lang: 'pt_BR', videoLanguage: 'pt_BR'}],
  ['a region without a language of its own', {lang: 'pt-PT', videoLanguage: 'pt'}],
  ['Chinese outside the mainland', {lang: 'zh-HK', videoLanguage: 'zh_TW'}],
  ['Indonesian, whose code differs', {lang: 'in-ID', videoLanguage: 'id'}],
  ['a language that the app lacks', {lang: 'nb-NO', videoLanguage: 'en'}],
  ['Bengali, which has no video', {lang: 'bn-BD', videoLanguage: 'en'}],
])('returns the key of the promotion video for %s', (_case, {lang, videoLanguage}) => {
  Object.assign(session, {lang})
  expect(getVideoUrlByLangugae()).toBe(`vas_vip_promotion_video_pro_${videoLanguage}`)
})
