import type {ComponentType} from 'react'

export interface KitProps {
  darkMode: boolean
  rtl: boolean
}

const files = import.meta.glob<Record<string, ComponentType<KitProps>>>([
  './*.tsx',
  '!./Kits.tsx',
  '!./kitsPlugin.tsx',
  '!./*.test.tsx',
])

/**
 * Loaders of the kit galleries, keyed by name. Each file in this folder shows all components of one kit and is named
 * after its export.
 */
export const kits = Object.fromEntries(
  Object.entries(files).map(([path, load]) => {
    const name = path.slice('./'.length, -'.tsx'.length)
    return [
      name,
      async () => {
        const Kit = (await load())[name]
        if (!Kit) throw new Error(`${path} exports no ${name}`)
        return Kit
      },
    ]
  }),
)
