import {records} from '../records/fields'

/**
 * Returns the link for a language from records such as `{en: 'https://…'}`. Languages without a link get the one of
 * "default".
 */
export function localizedLink(language: string, links: unknown): string {
  const pairs = records(links).flatMap(link => Object.entries(link))
  const linkOf = (serves: (code: string) => boolean) => pairs.findLast(([code]) => serves(code.toLowerCase()))?.[1]
  const link = linkOf(code => language.toLowerCase().includes(code)) ?? linkOf(code => code === 'default')
  return typeof link === 'string' ? link : ''
}
