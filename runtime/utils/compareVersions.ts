/** Whether `current` is `minimum` or later. False unless both are dotted numbers, optionally with a leading "v". */
export function compareVersions(minimum: unknown, current: unknown): boolean {
  const least = parseVersion(minimum)
  const given = parseVersion(current)
  if (!least || !given) return false
  const length = Math.max(least.length, given.length)
  const steps = Array.from({length}, (_, place) => (given[place] ?? 0) - (least[place] ?? 0))
  return (steps.find(step => step !== 0) ?? 0) >= 0
}

function parseVersion(version: unknown): number[] | undefined {
  if (typeof version !== 'string') return undefined
  const digits = version.replace(/^v/i, '')
  return /^[\d.]+$/.test(digits) ? digits.split('.').map(Number) : undefined
}
