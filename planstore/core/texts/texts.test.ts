import {session} from '@app/runtime/session'
import {expect, test} from 'vitest'
import {localizedLink} from './localizedLink'
import {getVideoUrlByLangugae} from './promotionVideo'

const links = [{default: 'default link'}, null, {en: 'English link'}, {PT_br: 'Brazilian link'}]

test.each([
  ['a language with a region', 'en_US', 'English link'],
  ['a region of its own, in any case', 'pt_BR', 'Brazilian link'],
  ['a language without a link', 'fr_FR', 'default link'],
])('finds the link for %s', (_case, language, link) => {
  expect(localizedLink(language, links)).toBe(link)
})

test('returns an empty link if the links are malformed', () => {
  expect(localizedLink('en_US', 'none')).toBe('')
})

test.each([
  ['zh-HK', 'zh_TW'],
  ['pt_BR', 'pt_BR'],
  ['pt-PT', 'pt'],
  ['in-ID', 'id'],
  ['nb-NO', 'en'],
  ['bn-BD', 'en'],
])('for the app language %s, returns the video in %s', (lang, videoLanguage) => {
  Object.assign(session, {lang})
  expect(getVideoUrlByLangugae()).toBe(`vas_vip_promotion_video_pro_${videoLanguage}`)
})
