import type {ComponentType} from 'react'

const files = import.meta.glob<Record<string, ComponentType>>([
  './*.tsx',
  '!./GalleryList.tsx',
  '!./galleriesPlugin.tsx',
  '!./*.test.tsx',
])

/** Loaders of the components in this folder, keyed by file name. Each file must export a component of the same name. */
export const galleries = Object.fromEntries(
  Object.entries(files).map(([path, load]) => {
    const name = path.slice('./'.length, -'.tsx'.length)
    return [
      name,
      async () => {
        const Gallery = (await load())[name]
        if (!Gallery) throw new Error(`${path} has no export ${name}`)
        return Gallery
      },
    ]
  }),
)
