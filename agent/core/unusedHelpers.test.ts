import {expect, test} from 'vitest'
import {isTextOnlyRichText} from './unusedHelpers'

test.each([
  ['<p>Hold <b>ten</b> seconds, 请稍候</p>', true],
  ['<p># Title</p>\n- **one**\n- https://example.org/ä', true],
  ['<p>**_both_** and __a_b@example.org__</p>', true],
  ['plain words', false],
  ['<p>see <a href="x">this</a></p>', false],
  ['<p>![](x.png)</p>', false],
  ['<p>a</p>\n|b|c|', false],
  ['<p>🙂</p>', false],
])('%j is text-only rich text: %s', (text, expected) => expect(isTextOnlyRichText(text)).toBe(expected))
