let word = ''

/** Chooses the scheme word of the running plug-in's host paths: "mv", "mv:" and "mv://" all give "mv://common/host". */
export function setHostScheme(scheme = ''): void {
  word = scheme.replace(/[:/]+$/, '')
}

/** A path of the host as the running plug-in writes it; one without a scheme word of its own writes `usual`. */
export function hostPath(path: string, usual = ''): string {
  const scheme = word || usual
  return scheme ? `${scheme}://${path}` : path
}
