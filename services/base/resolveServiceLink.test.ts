import {expect, test} from 'vitest'
import {resolveServiceLink} from './resolveServiceLink'

test.each([
  ['adds parameters to those of a web page', 'https://a.test/p?x=1', 'https://a.test/p?x=1&y=2'],
  ['keeps a URL in the query of a web page', 'https://a.test/p?to=/q?b=1', 'https://a.test/p?to=/q?b=1&y=2'],
  ['recognizes a web page by a scheme in capitals', 'HTTPS://a.test/p', 'HTTPS://a.test/p?y=2'],
])('%s', (_case, link, url) => {
  // Parameters without a value are omitted.
  expect(resolveServiceLink(link, {y: 2, missing: null})).toEqual({url})
})

/** Resolves a link to a host page, and returns its path and its parameters, decoded as the host does. */
function resolveHostPage(link: string, extra: Record<string, unknown>) {
  const target = resolveServiceLink(link, extra)
  if ('url' in target) throw new Error('This is a web page')
  const [path, query] = target.path.split('?')
  const {extendParam = '', ext = '', ...params} = Object.fromEntries(new URLSearchParams(query))
  return {path, params, extendParam: JSON.parse(extendParam), ext: JSON.parse(ext)}
}

test('passes the parameters to a host page as launch parameters, under both names', () => {
  expect(resolveHostPage('common/startModule?mk=protect-rn', {enter_from: 'mine'})).toEqual({
    path: 'common/startModule',
    params: {mk: 'protect-rn'},
    extendParam: {enter_from: 'mine'},
    ext: {enter_from: 'mine'},
  })
})

test('encodes launch parameters as a URI', () => {
  const json = encodeURI('{"name":"Ann"}')
  const path = `common/startModule?extendParam=${json}&ext=${json}`
  expect(resolveServiceLink('common/startModule', {name: 'Ann'})).toEqual({path})
})

test.each([
  ['as JSON', '{"deviceId":"cam1"}'],
  ['as encoded JSON', encodeURIComponent('{"deviceId":"cam1"}')],
])('keeps the launch parameters that a link already contains %s', (_case, paramsOfLink) => {
  const page = resolveHostPage(`common/startModule?extendParam=${paramsOfLink}`, {enter_from: 'mine'})
  const allParams = {deviceId: 'cam1', enter_from: 'mine'}
  expect(page).toMatchObject({extendParam: allParams, ext: allParams})
})

test('escapes characters in launch parameters that would end them', () => {
  const {ext} = resolveHostPage('common/startModule', {name: 'A&B #2'})
  expect(ext).toEqual({name: 'A&B #2'})
})
