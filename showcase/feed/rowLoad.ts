/** What a row of the feed holds: one film plays, its neighbours load ahead, all others are black blocks. */
export const rowLoad = (index: number, current: number): 'playing' | 'ready' | 'black' => {
  if (index === current) return 'playing'
  return Math.abs(index - current) === 1 ? 'ready' : 'black'
}
