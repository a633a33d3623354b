import type {ComponentType} from 'react'

type GalleryModule = Record<string, ComponentType>

const modules = import.meta.glob<GalleryModule>([
  './*.tsx',
  '!./GalleryList.tsx',
  '!./galleriesPlugin.tsx',
  '!./*.test.tsx',
])

/** Loaders of the components in this folder, keyed by file name. Each file must export a component of the same name. */
export const galleries = Object.fromEntries(
  Object.entries(modules).map(([path, loadModule]) => {
    const name = path.slice('./'.length, -'.tsx'.length)
    return [name, () => loadGallery(name, loadModule)]
  }),
)

async function loadGallery(name: string, loadModule: () => Promise<GalleryModule>): Promise<ComponentType> {
  const {[name]: Gallery} = await loadModule()
  if (!Gallery) throw new Error(`${name}.tsx has no export ${name}`)
  return Gallery
}
