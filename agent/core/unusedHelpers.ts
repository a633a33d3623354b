import {isMainland} from '@app/runtime/edition/edition'
import {getYearAndMonthAndDay} from '@app/runtime/utils/dates'

// Helpers that the agent doesn't call yet.

/** Returns the environment of a server. In the international edition, it is always production. */
export function calculateHost(host: string): {env: 'dvl' | 'test' | 'online'} {
  if (!isMainland()) return {env: 'online'}
  if (/dvl|dev|debug/.test(host)) return {env: 'dvl'}
  return {env: /func|test/.test(host) ? 'test' : 'online'}
}

/** Formats a date as "YYYY-MM-DD". */
export const formatDateToString = (date: Date = new Date()): string => getYearAndMonthAndDay(date)

/** Whether a value is a string that contains an HTML tag. */
export const isRichText = (value: unknown): value is string => typeof value === 'string' && /<[^>]+>/.test(value)

/** Content other than text, in HTML or Markdown. */
const nonTextPatterns = {
  htmlLink: /<a/i,
  htmlMediaOrTable: /<(img|video|audio|iframe|table|tr|td|th)\b/i,
  markdownLinkOrImage: /\]\(.*\)/,
  markdownTableRow: /^\s*\|.+\|\s*$/m,
  markdownCodeBlock: /```/,
}

/** Whether rich text contains only Chinese characters, ASCII letters, digits and common ASCII punctuation. */
export function isTextOnlyRichText(value: unknown): boolean {
  if (!isRichText(value)) return false
  if (Object.values(nonTextPatterns).some(pattern => pattern.test(value))) return false

  const withoutTags = value.replace(/<[^>]*>/g, '')
  // Of all Markdown characters, only underscores need to be removed, as the others are also allowed in plain text.
  const withoutUnderscores = withoutTags.replace(/(__?)(.+?)\1/g, '$2')
  const withoutAddresses = withoutUnderscores.replace(/https?:\/\/\S*|[\w.-]+@[\w.-]+/g, '')
  return /^[\u4e00-\u9fa5A-Za-z\d\s.,!?;:()'"[\]{}@#$%^&*+=<>/\\|`~-]*$/.test(withoutAddresses)
}
