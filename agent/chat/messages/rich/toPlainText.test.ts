import {expect, test} from 'vitest'
import {parseHtml} from './parseHtml'
import {toPlainText} from './toPlainText'

// Plain text is copied, read aloud or announced by a screen reader.
test.each([
  [
    'has a line for each block',
    {html: '<h1>Battery</h1><p>one <b>bold</b> word</p><ul><li>end</li></ul>', text: 'Battery\none bold word\nend'},
  ],
  ['leaves out tables', {html: '<p>Battery</p><table><tr><td>a</td></tr></table><p>end</p>', text: 'Battery\nend'}],
  ['keeps the indentation of code', {html: '<pre>if (a)\n    b()</pre>', text: 'if (a)\n    b()'}],
])('%s', (_case, {html, text}) => expect(toPlainText(parseHtml(html))).toBe(text))
