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

/** The kits by name: each file beside this one shows all components of one, and is named after its export. */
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
