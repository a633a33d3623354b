import {expect, test} from 'vitest'
import {parsePluginLink} from './parsePluginLink'

const robotPlugin = {mk: 'Robot-Middle', mn: 'Robot'}

test.each([
  ['ignores the parameters for the plug-in', 'rn://robot?mk=Robot-Middle&mn=Robot&ext={"page":"a&mn=b"}', robotPlugin],
  ['ignores a second query', 'rn://robot?mn=Robot&mk=Robot-Middle?mk=other', robotPlugin],
  ['returns undefined without a query', 'rn://robot/actions', undefined],
  ['returns undefined if one of the names is missing', 'rn://robot?mk=Robot-Middle', undefined],
])('%s', (_rule, link, plugin) => {
  expect(parsePluginLink(link)).toEqual(plugin)
})
