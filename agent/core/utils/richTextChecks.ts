/** Whether a value is a text with a tag in it. */
export const isRichText = (value: unknown): value is string => typeof value === 'string' && /<[^>]+>/.test(value)

const more = [
  /<img\b/i,
  /!\[[^\]]*\]\([^)]*\)/,
  /<a/i,
  /\[[^\]]+\]\([^)]*\)/,
  /<(video|audio|iframe|table|tr|td|th)\b/i,
  /^\s*\|.+\|\s*$/m,
  /```/,
]

/** Marks that only shape a text, and addresses. */
const marks: readonly [RegExp, string][] = [
  [/<[^>]*>/g, ''],
  [/#+\s+/g, ''],
  [/(\*\*|__|~~|\*|_|`)(.+?)\1/g, '$2'],
  [/^\s*([-*+]|\d+\.|>)\s+/gm, ''],
  [/^\s*-{3,}\s*$/gm, ''],
  [/https?:\/\/\S*/g, ''],
  [/[\w.-]+@[\w.-]+/g, ''],
]

/** Whether rich text holds nothing but words: no pictures, links, tables or code. */
export function isTextOnlyRichText(value: unknown): boolean {
  if (!isRichText(value) || more.some(sign => sign.test(value))) return false
  const text = marks.reduce((left, [mark, inner]) => left.replace(mark, inner), value)
  return /^[\u4e00-\u9fa5\w\s.,!?;:()'"[\]{}@#$%^&*+=<>/\\|`~-]*$/.test(text.trim())
}
