import {parseRecords} from '../records/fields'

/** Returns the link for a language from records such as `{en: 'https://…'}`, or else the "default" link. */
export function localizedLink(language: string, links: unknown): string {
  const entries = parseRecords(links).flatMap(record => Object.entries(record))
  // The code "en" also matches "en-US".
  const ownEntry = entries.findLast(([code]) => language.toLowerCase().includes(code.toLowerCase()))
  const defaultEntry = entries.findLast(([code]) => code.toLowerCase() === 'default')
  const link = ownEntry?.[1] ?? defaultEntry?.[1]
  return typeof link === 'string' ? link : ''
}
