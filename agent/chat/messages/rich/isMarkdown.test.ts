import {expect, test} from 'vitest'
import {isMarkdown} from './isMarkdown'

test.each([
  '# Title',
  '\n - item',
  '1. item',
  '> quote',
  'see [this](there)',
  'snake_case_name',
  'one\n|a|b|',
  'run `this`',
  '----',
])('%j is markdown', text => expect(isMarkdown(text)).toBe(true))

test.each(['', 'Hello\n# Title', '[a\n](b)', '2 - 1 = 1.'])('%j is plain text', text => {
  expect(isMarkdown(text)).toBe(false)
})

// Regular expressions that backtrack would take minutes.
test.each([
  ['half a link', '[a]('.repeat(10_000)],
  ['an unclosed code block', `See \`\`\`${'a'.repeat(200_000)}`],
])('checks a long text with %s quickly', (_case, text) => expect(isMarkdown(text)).toBe(false))
