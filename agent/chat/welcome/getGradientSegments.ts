import {parseColor} from '@app/ui/parseColor'

export interface GradientSegment {
  text: string
  color: string
}

// Matches a letter with its combining marks.
const letters = /.[\u0300-\u036f\u0e31\u0e34-\u0e3a\u0e47-\u0e4e]*/gsu
/** Matches a word. Joined letters, as in Arabic, would come apart if each had its own color. */
const words = /\s*\S+/g

/** Maximum number of colors. More would look the same, but take longer to render. */
const MAX_COLORS = 9

const BLACK = [0, 0, 0, 255] as const

/** Splits a text into pieces whose colors form a gradient through the given ones. */
export function getGradientSegments(
  text: string,
  colors: readonly string[],
  isRTL: boolean,
): readonly GradientSegment[] {
  const parts = text.match(isRTL ? words : letters) ?? []
  const segmentCount = Math.min(MAX_COLORS, parts.length)
  return Array.from({length: segmentCount}, (_, index) => {
    const start = Math.round((index / segmentCount) * parts.length)
    const end = Math.round(((index + 1) / segmentCount) * parts.length)
    const position = index / Math.max(1, segmentCount - 1)
    return {text: parts.slice(start, end).join(''), color: getColorAt(colors, position)}
  })
}

/** Returns the color at a position in the gradient, from 0 at its start to 1 at its end. */
function getColorAt(colors: readonly string[], position: number): string {
  const place = position * (colors.length - 1)
  const index = Math.min(Math.floor(place), colors.length - 2)
  const from = parseColor(colors[index] ?? '') ?? BLACK
  const to = parseColor(colors[index + 1] ?? '') ?? BLACK
  const mix = (a: number, b: number) => Math.round(a + (b - a) * (place - index))
  return `rgb(${mix(from[0], to[0])}, ${mix(from[1], to[1])}, ${mix(from[2], to[2])})`
}
