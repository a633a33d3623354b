import {parseRecords} from '../records/fields'

/** Returns the link for a language from records such as `{en: 'https://…'}`, or else the "default" link. */
export function localizedLink(language: string, links: unknown): string {
  const pairs = parseRecords(links).flatMap(link => Object.entries(link))
  const findLink = (matches: (code: string) => boolean) => pairs.findLast(([code]) => matches(code.toLowerCase()))?.[1]
  const link = findLink(code => language.toLowerCase().includes(code)) ?? findLink(code => code === 'default')
  return typeof link === 'string' ? link : ''
}
