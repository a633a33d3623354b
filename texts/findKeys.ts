/** Returns the first group of each match. */
const findAll = (code: string, pattern: RegExp): string[] => [...code.matchAll(pattern)].map(([, found = '']) => found)

/** Returns the translation keys that code passes to `t`, as in `t('common_confirm')`. */
export const findTranslationKeys = (code: string): string[] => findAll(code, /\bt\(\s*['"]([^'"]+)['"]/g)

/** Returns the names that code passes to `getAriaLabel`, as in `getAriaLabel(isPaused ? 'play' : 'pause')`. */
export const findAriaLabels = (code: string): string[] =>
  findAll(code, /\bgetAriaLabel\(([^)]+)\)/g).flatMap(argument => findAll(argument, /'([^']+)'/g))

/** Minimum length of a template's constant parts. With less, it would match keys that it never builds. */
const MIN_TEMPLATE_LENGTH = 4

/**
 * Returns those of the given translation keys that code doesn't contain, with or without their namespace. A template
 * such as `month_${number}` contains every key with the same start and end.
 */
export function findUnusedKeys(keys: readonly string[], code: string): string[] {
  const strings = new Set(findAll(code, /['"`]([\w.:-]+)['"`]/g))
  const templates = [...code.matchAll(/`([\w.:]*)\$\{[^`}]*\}([\w.]*)`/g)]
    .map(([, start = '', end = '']) => ({start, end}))
    .filter(({start, end}) => start.length + end.length >= MIN_TEMPLATE_LENGTH)
  const isUsed = (key: string) =>
    strings.has(key) || templates.some(({start, end}) => key.startsWith(start) && key.endsWith(end))
  return keys.filter(key => !isUsed(key) && !isUsed(key.replace(/^\w+:/, '')))
}
