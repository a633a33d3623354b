import {isMainland} from '@app/runtime/edition/edition'

// What the agent does not call yet.

/** Whether a host serves developers, testers or everybody. Overseas all count as the last. */
export function calculateHost(host: string): {env: 'dvl' | 'test' | 'online'} {
  if (!isMainland()) return {env: 'online'}
  if (/dvl|dev|debug/.test(host)) return {env: 'dvl'}
  return {env: /func|test/.test(host) ? 'test' : 'online'}
}

/** Whether a value is a text with a tag in it. */
export const isRichText = (value: unknown): value is string => typeof value === 'string' && /<[^>]+>/.test(value)

/** Pictures, films, links, tables and code, as tags or in markdown. */
const more = /<a|<(img|video|audio|iframe|table|tr|td|th)\b|\]\(.*\)|^\s*\|.+\|\s*$|```/im

/** Whether rich text holds nothing but Chinese or plain Latin words, however they are shaped. */
export function isTextOnlyRichText(value: unknown): boolean {
  if (!isRichText(value) || more.test(value)) return false
  const words = value
    .replace(/<[^>]*>/g, '')
    .replace(/(__?)(.+?)\1/g, '$2')
    .replace(/https?:\/\/\S*|[\w.-]+@[\w.-]+/g, '')
  // The other marks of markdown are among the signs of plain text.
  return /^[\u4e00-\u9fa5A-Za-z\d\s.,!?;:()'"[\]{}@#$%^&*+=<>/\\|`~-]*$/.test(words)
}
