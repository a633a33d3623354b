/** Formats seconds as "mm:ss". An hour is "60:00". */
export function formatPlaybackTime(time: number): string {
  const wholeSeconds = Math.floor(Math.max(0, time || 0))
  const minutes = Math.floor(wholeSeconds / 60)
  const seconds = wholeSeconds % 60
  return `${String(minutes).padStart(2, '0')}:${String(seconds).padStart(2, '0')}`
}
