import {parseRecords} from '../records/fields'

/** Returns the link for a language from records such as `{en: 'https://…'}`, or else the "default" link. */
export function localizedLink(language: string, links: unknown): string {
  const entries = parseRecords(links).flatMap(record => Object.entries(record))
  // The code "en" also matches "en-US", but "de" doesn't match "en-DE", which is English in Germany.
  const ownEntry = entries.findLast(([code]) => toPrefix(language).startsWith(toPrefix(code)))
  const defaultEntry = entries.findLast(([code]) => code.toLowerCase() === 'default')
  const link = ownEntry?.[1] ?? defaultEntry?.[1]
  return typeof link === 'string' ? link : ''
}

/** Converts "pt-BR" or "pt_BR" to "pt_br_". Without the underscore at the end, "fi" would also match "fil". */
const toPrefix = (code: string) => `${code.toLowerCase().replaceAll('-', '_')}_`
