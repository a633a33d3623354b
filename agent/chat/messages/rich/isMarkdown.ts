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
  markdownPatterns.some(sign => sign.test(text)) || text.split('\n').some(hasLink)

/**
 * Whether a line contains a link or an image, as in "[name](address)". A regular expression would take minutes on some
 * texts.
 */
function hasLink(line: string): boolean {
  const name = line.indexOf('[')
  const address = name < 0 ? -1 : line.indexOf('](', name + 2)
  return address > 0 && line.indexOf(')', address + 3) > 0
}
