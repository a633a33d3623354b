// SVG paths in a 1024 by 1024 box. Lines (`tick`, `cross`, `chevron…`, `plus`, `minus`) need a stroke. `ring` and `frame`
// consist of two outlines, and the fill rule of `Glyph` leaves the area inside the inner one empty.

/** Filled circle around the point (`x`, `y`). */
export const disc = (radius: number, x = 512, y = 512): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`

/** Circle with a border that is `band` wide. */
export const ring = (radius: number, band: number, x = 512, y = 512): string =>
  disc(radius, x, y) + disc(radius - band, x, y)

/** Filled rectangle with rounded corners. By default, its short sides are half circles. */
export const bar = (x: number, y: number, width: number, height: number, radius = Math.min(width, height) / 2) => {
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx * radius} ${dy * radius}`
  const across = width - 2 * radius
  const down = height - 2 * radius
  return [
    `M${x + radius} ${y}`,
    `h${across}${corner(1, 1)}`,
    `v${down}${corner(-1, 1)}`,
    `h${-across}${corner(-1, -1)}`,
    `v${-down}${corner(1, -1)}z`,
  ].join('')
}

/** Rounded box with a border that is `band` wide. */
export const frame = (x: number, y: number, width: number, height: number, radius: number, band: number): string =>
  bar(x, y, width, height, radius) +
  bar(x + band, y + band, width - 2 * band, height - 2 * band, Math.max(0, radius - band))

export const line = (...points: readonly (readonly [number, number])[]): string =>
  `M${points.map(([x, y]) => `${x} ${y}`).join('L')}`

export const tick = 'M300 520L450 670L730 380'
/** Two paths, so that an icon can give each line its own color. */
export const cross = ['M300 300L724 724', 'M724 300L300 724'] as const
export const chevronRight = 'M400 256L656 512L400 768'
export const chevronLeft = 'M624 256L368 512L624 768'
export const chevronDown = 'M256 400L512 656L768 400'
export const chevronUp = 'M256 624L512 368L768 624'
export const plus = 'M512 240V784M240 512H784'
export const minus = 'M240 512H784'
