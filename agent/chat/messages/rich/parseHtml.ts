import {type ChildNode, type Element, isTag, isText} from 'domhandler'
import {parseDocument} from 'htmlparser2'
import {convertFileBlocks} from './convertFileBlocks'

/** A part of a parsed HTML answer: inline text, or a block with parts of its own. */
export type HtmlBlock = {inlines: readonly HtmlInline[]} | (HtmlTag & {children: readonly HtmlBlock[]})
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

/** Maximum nesting depth. Deeper HTML is rejected, as phones can't lay out views of unlimited depth. */
const MAX_DEPTH = 150

/** Parses the HTML of an answer, dropping scripts and other active content. Throws if it is nested too deeply. */
export function parseHtml(html: string): readonly HtmlBlock[] {
  const {children} = parseDocument(html, {withEndIndices: true})
  checkDepth(children)
  convertFileBlocks(children, html)
  return buildBlocks(children)
}

function checkDepth(nodes: readonly ChildNode[], depth = 0) {
  if (depth > MAX_DEPTH) throw new Error('The HTML is nested too deeply')
  for (const node of nodes) if (isTag(node)) checkDepth(node.children, depth + 1)
}

/** Whether an element is an emoji, as a character or as an inline image. */
const isEmoji = ({name, attribs, children}: Element) =>
  !children.some(isTag) &&
  (/emoji/i.test(attribs.class ?? '') || (name === 'img' && /\/emoji\//.test(attribs.src ?? '')))

const isInline = (node: ChildNode): boolean =>
  !isTag(node) ||
  droppedTags.has(node.name) ||
  isEmoji(node) ||
  (inlineTags.has(node.name) && node.children.every(isInline))

/** `link` is the link around the nodes. It is applied to the text in them, as blocks can't be links. */
function buildBlocks(nodes: readonly ChildNode[], keepSpace = false, link?: Element): HtmlBlock[] {
  const found: HtmlBlock[] = []
  let inlineNodes: ChildNode[] = []
  const flush = () => {
    const inlines = withoutLastBreak(trimLines(buildInlines(inlineNodes, keepSpace), keepSpace))
    if (inlines.length) found.push({inlines: link ? [{tag: 'a', attributes: link.attribs, inlines}] : inlines})
    inlineNodes = []
  }
  for (const node of nodes) {
    if (isInline(node) || !isTag(node)) inlineNodes.push(node)
    else {
      flush()
      for (const block of buildElementBlocks(node, keepSpace, link)) add(found, block)
    }
  }
  flush()
  return found
}

function buildElementBlocks(node: Element, keepSpace: boolean, link: Element | undefined): readonly HtmlBlock[] {
  const {name: tag, attribs: attributes, children} = node
  if (tag === 'a') return buildBlocks(children, keepSpace, node)
  const box = {tag, attributes, children: buildBlocks(children, keepSpace || tag === 'pre', link)}
  return tag === 'img' ? [{tag: 'images', attributes: {}, children: [box]}] : [box]
}

/** Adds a block. Consecutive images are merged into one block. */
function add(found: HtmlBlock[], block: HtmlBlock) {
  const last = found.at(-1)
  if (last && 'tag' in last && 'tag' in block && last.tag === 'images' && block.tag === 'images')
    found[found.length - 1] = {...last, children: [...last.children, ...block.children]}
  else found.push(block)
}

const buildInlines = (nodes: readonly ChildNode[], keepSpace: boolean): HtmlInline[] =>
  nodes.flatMap((node): HtmlInline[] => {
    if (isText(node)) return [keepSpace ? node.data : node.data.replace(/[ \t\r\n]+/g, ' ')]
    if (!isTag(node) || droppedTags.has(node.name)) return []
    if (node.name === 'br') return ['\n']
    const tag = isEmoji(node) ? 'emoji' : node.name
    return [{tag, attributes: node.attribs, inlines: buildInlines(node.children, keepSpace)}]
  })

/** Replaces a trailing line break with a space. Phones, unlike browsers, would render it as an empty line. */
const withoutLastBreak = (inlines: readonly HtmlInline[]): readonly HtmlInline[] =>
  inlines.map((inline, at) => {
    if (at < inlines.length - 1) return inline
    return typeof inline === 'string'
      ? inline.replace(/\n$/, ' ')
      : {...inline, inlines: withoutLastBreak(inline.inlines)}
  })

/** Trims whitespace at the start and end of each line, as it only formats the HTML source. */
function trimLines(inlines: readonly HtmlInline[], keepSpace: boolean): readonly HtmlInline[] {
  if (keepSpace) return inlines
  const isEnd = (at: number) => at < 0 || at >= inlines.length || inlines[at] === '\n'
  return inlines
    .map((inline, at) => {
      if (typeof inline !== 'string' || inline === '\n') return inline
      const start = isEnd(at - 1) ? inline.trimStart() : inline
      return isEnd(at + 1) ? start.trimEnd() : start
    })
    .filter(inline => inline !== '')
}
