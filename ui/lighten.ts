import {parseColor} from './parseColor'

/** Lightens a color and keeps its opacity. An amount up to 1 is a fraction, a larger one a percentage. */
export function lighten(color: string, amount: number): string {
  const channels = parseColor(color)
  if (!channels) return color
  const share = Math.min(1, Math.max(0, amount > 1 ? amount / 100 : amount))
  const [red, green, blue, alpha] = channels
  const [r, g, b] = [red, green, blue].map(channel => Math.round(channel + (255 - channel) * share))
  return `rgba(${r}, ${g}, ${b}, ${Math.round((alpha / 255) * 1000) / 1000})`
}
