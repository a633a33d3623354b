import {isMainland} from '@app/runtime/edition/edition'

// Helpers that the agent doesn't call yet.

/** Returns the environment of a server. In the international edition, it is always production. */
export function calculateHost(host: string): {env: 'dvl' | 'test' | 'online'} {
  if (!isMainland()) return {env: 'online'}
  if (/dvl|dev|debug/.test(host)) return {env: 'dvl'}
  return {env: /func|test/.test(host) ? 'test' : 'online'}
}

/** Whether a value is a string that contains an HTML tag. */
export const isRichText = (value: unknown): value is string => typeof value === 'string' && /<[^>]+>/.test(value)

/** Matches content other than text, such as images, links and tables, in HTML or Markdown. */
const nonTextContent = /<a|<(img|video|audio|iframe|table|tr|td|th)\b|\]\(.*\)|^\s*\|.+\|\s*$|```/im

/** Whether rich text contains only Chinese characters, ASCII letters, digits and common ASCII punctuation. */
export function isTextOnlyRichText(value: unknown): boolean {
  if (!isRichText(value) || nonTextContent.test(value)) return false
  const words = value
    .replace(/<[^>]*>/g, '')
    .replace(/(__?)(.+?)\1/g, '$2')
    .replace(/https?:\/\/\S*|[\w.-]+@[\w.-]+/g, '')
  // Other Markdown characters don't need to be removed, as they are also allowed in plain text.
  return /^[\u4e00-\u9fa5A-Za-z\d\s.,!?;:()'"[\]{}@#$%^&*+=<>/\\|`~-]*$/.test(words)
}
