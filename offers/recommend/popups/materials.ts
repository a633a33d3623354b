import {recordsOf} from '@app/runtime/read/recordsOf'

/** What the app recommends: a card, or a line in a strip. What it lacks is empty. */
export interface Material {
  icon: string
  title: string
  text: string
  link: string
  picture: string
  button: string
}

/** Numbers may come as text; anything else weighs nothing. */
const weightOf = (weight: unknown): number => {
  const number = typeof weight === 'string' && weight.trim() ? Number(weight) : weight
  return typeof number === 'number' && !Number.isNaN(number) ? number : 0
}

const text = (value: unknown) => (typeof value === 'string' ? value : '')

/** The materials of a launch, in the order of the app or by their weight. */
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
