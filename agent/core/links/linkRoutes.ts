/** Destination of a task link: a component of a plug-in, or a web page. */
export interface LinkRoute {
  /** `*` in the names is replaced by the link's `productId`. */
  plugin?: readonly [moduleKey: string, moduleName: string]
  /** Additional fields of the opening request. `_un_decode_param` marks a page that decodes parameters itself. */
  requestFields?: {bundleVersion?: string; statusBarStyle?: '0'; _un_decode_param?: 'true'}
  /** Launch parameters of the plug-in. Those in the link take precedence. */
  launchParams?: Record<string, string | number>
  /** Key of a web page, for which the host returns the URL. */
  webPageKey?: string
}
/** Destinations by the path of the link. */
export type LinkRoutes = Readonly<Record<string, LinkRoute>>

// The following functions create a route for each page in a list, whose names are separated by spaces or line breaks.

/** Creates routes for pages that are components of their own. */
export const buildPluginRoutes = (moduleKey: string, requestFields: LinkRoute['requestFields'], pages: string) =>
  createRoutes(pages, page => [`${moduleKey}/${page}`, {plugin: [moduleKey, page], requestFields}])

/** Creates routes for pages of one component, which finds them by their `routeName`. */
export const buildScreenRoutes = (
  plugin: readonly [moduleKey: string, moduleName: string],
  requestFields: LinkRoute['requestFields'],
  pages: string,
) => createRoutes(pages, page => [`${plugin[0]}/${page}`, {plugin, requestFields, launchParams: {routeName: page}}])

/** Creates routes for pages of a device plug-in, which finds them by their `pageTag`. */
export const buildDeviceRoutes = (pathPrefix: string, plugin: LinkRoute['plugin'], pages: string) =>
  createRoutes(pages, page => [`${pathPrefix}/${page}`, {plugin, launchParams: {pageTag: page}}])

function createRoutes(pages: string, toEntry: (page: string) => [path: string, LinkRoute]): LinkRoutes {
  const names = pages.trim().split(/\s+/)
  return Object.fromEntries(names.map(toEntry))
}
