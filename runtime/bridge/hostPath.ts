let word = ''

/** Sets the URL scheme for the running plug-in's host paths: "mv", "mv:" and "mv://" all give "mv://common/host". */
export function setHostScheme(scheme = ''): void {
  word = scheme.replace(/[:/]+$/, '')
}

/** Adds the running plug-in's URL scheme to a host path, or `usual` if the plug-in has none. */
export function hostPath(path: string, usual = ''): string {
  const scheme = word || usual
  return scheme ? `${scheme}://${path}` : path
}
