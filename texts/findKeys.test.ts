import {expect, test} from 'vitest'
import {findAriaLabels, findTranslationKeys, findUnusedKeys} from './findKeys'

test('finds the translation keys that are passed to `t`', () => {
  expect(findTranslationKeys(`t('common_confirm') + format('common_cancel')`)).toEqual(['common_confirm'])
})

test('finds both accessibility labels of a condition', () => {
  expect(findAriaLabels(`getAriaLabel(isPaused ? 'play' : 'pause')`)).toEqual(['play', 'pause'])
})

test.each([
  ['a string', `{title: 'dates:month_5'}`],
  ['a string without the namespace', `{title: 'month_5'}`],
  // biome-ignore lint/suspicious/noTemplateCurlyInString: The string contains code.
  ['a template', '{title: `month_${number}`}'],
])('counts a translation key as used if the code contains it as %s', (_case, code) => {
  expect(findUnusedKeys(['dates:month_5', 'dates:week'], code)).toEqual(['dates:week'])
})
