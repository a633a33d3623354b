import {number, text} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'

/** Recommendation from the host, shown as a card or as a line. Missing fields are empty strings. */
export interface Recommendation {
  icon: string
  title: string
  text: string
  link: string
  picture: string
  button: string
}

const getWeight = (weight: unknown): number => number(weight) ?? 0

/** Parses the recommendations in the popup content, in the host's order or sorted by weight. */
export function parseRecommendations({materialList}: Record<string, unknown>, byWeight = false): Recommendation[] {
  const records = toRecords<{weight?: unknown; materialInfo?: unknown}>(materialList)
  if (byWeight) records.sort((a, b) => getWeight(b.weight) - getWeight(a.weight))
  return records.map(({materialInfo}) => {
    const info = Object(materialInfo) as Record<string, unknown>
    return {
      icon: text(info.icon).trim(),
      title: text(info.title),
      text: text(info.desc),
      link: text(info.url),
      picture: text(info.backgroundPicUrl),
      button: text(info.buttonDesc),
    }
  })
}
