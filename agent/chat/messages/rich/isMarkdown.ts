const markdownPatterns = [
  // At the start of the text: heading, list item, quote.
  /^\s*#{1,6}\s/,
  /^\s*[-*+]\s/,
  /^\s*\d+\.\s/,
  /^\s*>/,
  // Within a line: emphasis (a single "_" on each side is enough), table row.
  /(\*\*|__|\*|_|~~).+(\*\*|__|\*|_|~~)/,
  /^[^\S\n]*\|.*\|[^\S\n]*$/m,
  // Code block, inline code, horizontal rule.
  /```[\w\s][\s\S]*```/,
  /`[^`]+`/,
  /^\s*-{3,}\s*$/,
]

export const isMarkdown = (text: string): boolean =>
  markdownPatterns.some(pattern => pattern.test(text)) || text.split('\n').some(hasLink)

/**
 * Whether a line contains a link or an image, as in "[name](address)". A regular expression would take minutes on some
 * texts.
 */
function hasLink(line: string): boolean {
  const nameStart = line.indexOf('[')
  if (nameStart === -1) return false
  // Neither the name nor the address may be empty.
  const nameEnd = line.indexOf('](', nameStart + 2)
  if (nameEnd === -1) return false
  return line.includes(')', nameEnd + 3)
}
