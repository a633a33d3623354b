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

/** Loaders of the galleries in this folder, keyed by file name. Each file must export a component of the same name. */
export const kits = Object.fromEntries(
  Object.entries(files).map(([path, load]) => {
    const name = path.slice('./'.length, -'.tsx'.length)
    return [
      name,
      async () => {
        const Kit = (await load())[name]
        if (!Kit) throw new Error(`${path} has no export ${name}`)
        return Kit
      },
    ]
  }),
)
