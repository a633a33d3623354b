import {expect, test} from 'vitest'
import {isMarkdown} from './isMarkdown'

test.each([
  '# Title',
  '\n - item',
  '1. item',
  '> quote',
  'see [this](there)',
  // Two underscores on a line count as emphasis, even within a word.
  'snake_case_name',
  'one\n|a|b|',
  'run `this`',
  '----',
])('%j is markdown', text => expect(isMarkdown(text)).toBe(true))

// Headings, lists and quotes only count at the start of the text, and links only within a line.
test.each(['', 'Hello\n# Title', '[a\n](b)', '2 - 1 = 1.'])('%j is plain text', text => {
  expect(isMarkdown(text)).toBe(false)
})

// Regular expressions that backtrack would take minutes.
test.each([
  ['half a link', '[a]('.repeat(10_000)],
  ['an unclosed code block', `See \`\`\`${'a'.repeat(200_000)}`],
])('checks a long text with %s quickly', (_case, text) => expect(isMarkdown(text)).toBe(false))
