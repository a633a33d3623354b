import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecords} from '@app/runtime/parse/toRecords'

/** Recommendation from the host, shown as a card or as a line. Missing fields are empty strings. */
export interface Recommendation {
  icon: string
  title: string
  text: string
  link: string
  image: string
  button: string
}

const getWeight = (weight: unknown): number => parseNumber(weight) ?? 0

/** Parses the recommendations in the popup content, in the host's order or with the highest weight first. */
export function parseRecommendations(
  {materialList}: Record<string, unknown>,
  isSortedByWeight = false,
): Recommendation[] {
  const records = toRecords<{weight?: unknown; materialInfo?: unknown}>(materialList)
  if (isSortedByWeight) records.sort((a, b) => getWeight(b.weight) - getWeight(a.weight))
  return records.map(({materialInfo}) => {
    const info = Object(materialInfo) as Record<string, unknown>
    return {
      icon: parseString(info.icon).trim(),
      title: parseString(info.title),
      text: parseString(info.desc),
      link: parseString(info.url),
      image: parseString(info.backgroundPicUrl),
      button: parseString(info.buttonDesc),
    }
  })
}
