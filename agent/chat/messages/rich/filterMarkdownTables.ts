/** Removes the lines of markdown tables from a text. */
export const filterMarkdownTables = (text: string): string =>
  text
    .split('\n')
    .filter(line => !/^\s*\|.+\|\s*$/.test(line))
    .join('\n')
