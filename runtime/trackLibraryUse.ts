import {track} from './track'

/** Libraries by purpose, with the versions that analytics expects. */
const libraries = {
  store: {package_name: '@app/runtime', api_name: 'zustand', version: '1.0.2'},
  images: {package_name: '@app/kits', api_name: 'react-native', version: '1.0.0', module: ''},
  carousel: {package_name: '@app/ui', api_name: 'react-native', version: '1.0.0', module: ''},
}
const trackedLibraries = new Set<string>()

/** Tracks a plug-in's use of a library, once per JavaScript context. */
export function trackLibraryUse(use: keyof typeof libraries): void {
  if (trackedLibraries.has(use)) return
  trackedLibraries.add(use)
  track({event_id: 'f_rn_middleware', ...libraries[use]})
}
