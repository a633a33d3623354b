/** Whether `current` is `minimum` or later. False unless both are dotted numbers, optionally with a leading "v". */
export function compareVersions(minimum: unknown, current: unknown): boolean {
  const least = parseVersion(minimum)
  const given = parseVersion(current)
  if (!least || !given) return false
  const length = Math.max(least.length, given.length)
  for (let place = 0; place < length; place++) {
    const difference = (given[place] ?? 0) - (least[place] ?? 0)
    if (difference !== 0) return difference > 0
  }
  return true
}

function parseVersion(version: unknown): number[] | undefined {
  if (typeof version !== 'string') return undefined
  const digits = version.replace(/^v/i, '')
  return /^[\d.]+$/.test(digits) ? digits.split('.').map(Number) : undefined
}
