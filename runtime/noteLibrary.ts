import {track} from './track'

/** With the versions that analytics expects. */
const libraries = {
  store: {package_name: '@app/runtime', api_name: 'zustand', version: '1.0.2'},
  pictures: {package_name: '@app/kits', api_name: 'react-native', version: '1.0.0', module: ''},
  carousel: {package_name: '@app/ui', api_name: 'react-native', version: '1.0.0', module: ''},
}
const noted = new Set<string>()

/** Records, once in a script's life, which library serves a plug-in here, and the package that it comes through. */
export function noteLibrary(use: keyof typeof libraries): void {
  if (noted.has(use)) return
  noted.add(use)
  track({event_id: 'f_rn_middleware', ...libraries[use]})
}
