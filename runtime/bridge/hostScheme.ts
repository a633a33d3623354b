let currentScheme = ''

/** Sets the URL scheme of the running plug-in's host calls, such as "mv". A trailing ":" or "://" is ignored. */
export function setHostScheme(scheme = ''): void {
  currentScheme = scheme.replace(/[:/]+$/, '')
}

/** Prefixes a host path with the running plug-in's URL scheme, or else with the default one. */
export function addHostScheme(path: string, defaultScheme = ''): string {
  const scheme = currentScheme || defaultScheme
  return scheme ? `${scheme}://${path}` : path
}
