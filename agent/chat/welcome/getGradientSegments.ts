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

/** Splits a text into pieces whose colors form a gradient through the given ones. */
export function getGradientSegments(
  text: string,
  colors: readonly string[],
  isRTL: boolean,
): readonly GradientSegment[] {
  const parts = text.match(isRTL ? words : letters) ?? []
  const count = Math.min(MAX_COLORS, parts.length)
  const cut = (piece: number) => Math.round((piece / count) * parts.length)
  return Array.from({length: count}, (_, at) => ({
    text: parts.slice(cut(at), cut(at + 1)).join(''),
    color: colorAt(colors, at / Math.max(1, count - 1)),
  }))
}

function colorAt(colors: readonly string[], fraction: number): string {
  const place = fraction * (colors.length - 1)
  const left = Math.min(Math.floor(place), colors.length - 2)
  const [from, to] = [left, left + 1].map(at => parseColor(colors[at] ?? '') ?? [0, 0, 0, 255])
  const mixed = [0, 1, 2].map(channel => {
    const [a, b] = [from?.[channel] ?? 0, to?.[channel] ?? 0]
    return Math.round(a + (b - a) * (place - left))
  })
  return `rgb(${mixed.join(', ')})`
}
