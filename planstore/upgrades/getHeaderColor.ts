/**
 * Returns the header's background color, which fades in as the user scrolls. `top`: vertical position of the scroll
 * view.
 */
export function getHeaderColor(offset: number, top: number): string {
  if (offset <= 10) return 'transparent'
  const opacity = top > 0 ? Math.min(1, offset / (3 * top)) : 1
  return `rgba(255,255,255,${opacity})`
}
