import {expect, test} from 'vitest'
import {parsePluginLink} from './parsePluginLink'

test.each([
  ['rn://robot/actions?mk=Robot-Middle&mn=Robot&ext={"page":"a&mn=b"}', {mk: 'Robot-Middle', mn: 'Robot'}],
  ['rn://robot?mn=Robot&mk=Robot-Middle?mk=other', {mk: 'Robot-Middle', mn: 'Robot'}],
  ['rn://robot/actions', undefined],
  ['rn://robot?mk=Robot-Middle', undefined],
])('%s', (link, panel) => {
  expect(parsePluginLink(link)).toEqual(panel)
})
