import {expect, test} from 'vitest'
import {isTextOnlyRichText} from './unusedHelpers'

// Apart from web and email addresses, only Chinese and ASCII characters count as text. Of these, underscores are
// accepted only as emphasis.

test.each([
  ['text in two languages', '<p>Hold <b>ten</b> seconds, 请稍候</p>'],
  ['Markdown', '<p># Title</p>\n- **one**'],
  ['a URL with an umlaut', '<p>https://example.org/ä</p>'],
  ['emphasis', '<p>**_both_**</p>'],
  ['an emphasized email address with an underscore', '<p>__a_b@example.org__</p>'],
])('accepts %s', (_case, text) => expect(isTextOnlyRichText(text)).toBe(true))

test.each([
  ['text without HTML', 'plain words'],
  ['a link', '<p>see <a href="x">this</a></p>'],
  ['an image', '<p>![](x.png)</p>'],
  ['a table row', '<p>a</p>\n|b|c|'],
  ['an emoji', '<p>🙂</p>'],
])('rejects %s', (_case, text) => expect(isTextOnlyRichText(text)).toBe(false))
