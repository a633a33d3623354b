import {type ChildNode, type Element, isTag, isText} from 'domhandler'

/** Plain text, or text inside an inline tag. */
export type HtmlInline = string | (HtmlTag & {inlines: readonly HtmlInline[]})
export interface HtmlTag {
  tag: string
  /** Attributes by lower-case name. */
  attributes: Record<string, string>
}

const droppedTags = new Set(
  'link script style head title meta base template iframe object embed applet noscript svg math'.split(' '),
)
const inlineTags = new Set(
  'a abbr b br code del em emoji font i ins kbd label mark q s small span strong sub sup u'.split(' '),
)

/** Whether a node belongs to the line of text around it. Dropped elements do, so that they don't split the line. */
export function isInline(node: ChildNode): boolean {
  if (!isTag(node) || droppedTags.has(node.name) || isEmoji(node)) return true
  return inlineTags.has(node.name) && node.children.every(isInline)
}

/** Whether an element is an emoji, as a character or as an inline image. */
function isEmoji({name, attribs, children}: Element): boolean {
  if (children.some(isTag)) return false
  const hasEmojiClass = /emoji/i.test(attribs.class ?? '')
  const hasEmojiImage = name === 'img' && /\/emoji\//.test(attribs.src ?? '')
  return hasEmojiClass || hasEmojiImage
}

/** Builds a line of text from inline nodes. `keepSpace` keeps all whitespace, as in code. */
export function buildInlines(nodes: readonly ChildNode[], keepSpace: boolean): readonly HtmlInline[] {
  const inlines = convertNodes(nodes, keepSpace)
  const trimmed = keepSpace ? inlines : trimLines(inlines)
  return replaceLastBreak(trimmed)
}

function convertNodes(nodes: readonly ChildNode[], keepSpace: boolean): readonly HtmlInline[] {
  return nodes.flatMap((node): HtmlInline[] => {
    if (isText(node)) return [keepSpace ? node.data : node.data.replace(/[ \t\r\n]+/g, ' ')]
    if (!isTag(node) || droppedTags.has(node.name)) return []
    if (node.name === 'br') return ['\n']
    const tag = isEmoji(node) ? 'emoji' : node.name
    return [{tag, attributes: node.attribs, inlines: convertNodes(node.children, keepSpace)}]
  })
}

/** Trims whitespace at the start and end of each line, as it only formats the HTML source. */
function trimLines(inlines: readonly HtmlInline[]): readonly HtmlInline[] {
  const isLineBreak = (index: number) => inlines[index] === '\n'
  const trimmed = inlines.map((inline, index) => {
    if (typeof inline !== 'string' || isLineBreak(index)) return inline
    const startsLine = index === 0 || isLineBreak(index - 1)
    const endsLine = index === inlines.length - 1 || isLineBreak(index + 1)
    const withoutStart = startsLine ? inline.trimStart() : inline
    return endsLine ? withoutStart.trimEnd() : withoutStart
  })
  return trimmed.filter(inline => inline !== '')
}

/**
 * Replaces a trailing line break, which phones, unlike browsers, would render as an empty line. The space in its place
 * keeps the height of a line that consists only of a break.
 */
function replaceLastBreak(inlines: readonly HtmlInline[]): readonly HtmlInline[] {
  const last = inlines.at(-1)
  if (last === undefined) return inlines
  const lastWithoutBreak =
    typeof last === 'string' ? last.replace(/\n$/, ' ') : {...last, inlines: replaceLastBreak(last.inlines)}
  return [...inlines.slice(0, -1), lastWithoutBreak]
}
