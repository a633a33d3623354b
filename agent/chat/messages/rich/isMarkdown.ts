const signs = [
  // At the start of the text.
  /^\s*#{1,6}\s/,
  /^\s*[-*+]\s/,
  /^\s*\d+\.\s/,
  /^\s*>/,
  // On one line: emphasis (one "_" on each side is enough), a table's row.
  /(\*\*|__|\*|_|~~).+(\*\*|__|\*|_|~~)/,
  /^[^\S\n]*\|.*\|[^\S\n]*$/m,
  // Code, in a block or in the line.
  /```[\w\s][\s\S]*```/,
  /`[^`]+`/,
  /^\s*-{3,}\s*$/,
]

/** Whether a text is written in markdown. */
export const isMarkdown = (text: string): boolean =>
  signs.some(sign => sign.test(text)) || text.split('\n').some(holdsLink)

/** A link or a picture, as in "[name](address)". A pattern for it would search some texts for minutes. */
function holdsLink(line: string): boolean {
  const name = line.indexOf('[')
  const address = name < 0 ? -1 : line.indexOf('](', name + 2)
  return address > 0 && line.indexOf(')', address + 3) > 0
}
