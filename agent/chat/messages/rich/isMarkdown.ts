const signs = [
  // At the start of the text.
  /^\s*#{1,6}\s/,
  /^\s*[-*+]\s/,
  /^\s*\d+\.\s/,
  /^\s*>/,
  // On one line: a link, a picture, emphasis (one "_" on each side is enough), a table's row.
  /\[.+\]\(.+\)/,
  /(\*\*|__|\*|_|~~).+(\*\*|__|\*|_|~~)/,
  /^\s*\|.*\|\s*$/m,
  // Code, in a block or in the line.
  /```[\w\s]+[\s\S]*```/,
  /`[^`]+`/,
  /^\s*-{3,}\s*$/,
]

/** Whether a text is written in markdown. */
export const isMarkdown = (text: string): boolean => signs.some(sign => sign.test(text))
