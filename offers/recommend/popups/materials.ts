import {number, text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'

/** Recommendation from the host, shown as a card or as a line. Missing fields are empty strings. */
export interface Material {
  icon: string
  title: string
  text: string
  link: string
  picture: string
  button: string
}

const weightOf = (weight: unknown): number => number(weight) ?? 0

/** Parses the recommendations in the launch parameters, in the host's order or sorted by weight. */
export function readMaterials({materialList}: Record<string, unknown>, byWeight = false): Material[] {
  const records = recordsOf<{weight?: unknown; materialInfo?: unknown}>(materialList)
  if (byWeight) records.sort((a, b) => weightOf(b.weight) - weightOf(a.weight))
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
