/** The text without the lines of its tables. */
export const filterMarkdownTables = (text: string): string =>
  text
    .split('\n')
    .filter(line => !/^\s*\|.+\|\s*$/.test(line))
    .join('\n')
