/** Returns the feed's current row. It only changes when another row is the only visible one. */
export function getCurrentRow(visibleRows: readonly number[], currentRow: number): number {
  const [firstRow = currentRow] = visibleRows
  return visibleRows.length === 1 ? firstRow : currentRow
}
