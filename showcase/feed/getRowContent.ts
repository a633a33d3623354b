/**
 * Returns what a row of the feed contains: the current video plays, its neighbors preload, and all others are black
 * placeholders.
 */
export const getRowContent = (index: number, current: number): 'playing' | 'ready' | 'black' => {
  if (index === current) return 'playing'
  return Math.abs(index - current) === 1 ? 'ready' : 'black'
}
