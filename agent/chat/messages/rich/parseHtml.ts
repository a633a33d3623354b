import {type ChildNode, type Element, isTag} from 'domhandler'
import {parseDocument} from 'htmlparser2'
import {buildInlines, type HtmlInline, type HtmlTag, isInline} from './buildInlines'
import {convertFileBlocks} from './convertFileBlocks'

/** A part of a parsed HTML answer: inline text, or a block with parts of its own. */
export type HtmlBlock = {inlines: readonly HtmlInline[]} | HtmlElement
type HtmlElement = HtmlTag & {children: readonly HtmlBlock[]}

/** Maximum nesting depth. Deeper HTML is rejected, as phones can't lay out views of unlimited depth. */
const MAX_DEPTH = 150

/**
 * Parses the HTML of an answer. `buildInlines` drops scripts and other active content. Throws if the HTML is nested too
 * deeply.
 */
export function parseHtml(html: string): readonly HtmlBlock[] {
  const {children} = parseDocument(html, {withEndIndices: true})
  checkDepth(children)
  convertFileBlocks(children, html)
  return buildBlocks(children, {keepSpace: false})
}

function checkDepth(nodes: readonly ChildNode[], depth = 0) {
  if (depth > MAX_DEPTH) throw new Error('The HTML is nested too deeply')
  for (const node of nodes) if (isTag(node)) checkDepth(node.children, depth + 1)
}

interface Surroundings {
  /** Whether to keep all whitespace, as in code. */
  keepSpace: boolean
  /** Link around the nodes. It is applied to the text in them, as blocks can't be links. */
  link?: Element | undefined
}

/** Builds a block from each block element, and one from all inline nodes between two of them. */
function buildBlocks(nodes: readonly ChildNode[], surroundings: Surroundings): readonly HtmlBlock[] {
  const blocks: HtmlBlock[] = []
  let inlineNodes: ChildNode[] = []
  function addTextBlock() {
    const inlines = buildInlines(inlineNodes, surroundings.keepSpace)
    if (inlines.length > 0) blocks.push({inlines: withLink(inlines, surroundings.link)})
    inlineNodes = []
  }
  for (const node of nodes) {
    if (!isTag(node) || isInline(node)) {
      inlineNodes.push(node)
    } else {
      addTextBlock()
      blocks.push(...buildElementBlocks(node, surroundings))
    }
  }
  addTextBlock()
  return mergeImages(blocks)
}

const withLink = (inlines: readonly HtmlInline[], link: Element | undefined): readonly HtmlInline[] =>
  link ? [{tag: 'a', attributes: link.attribs, inlines}] : inlines

function buildElementBlocks(element: Element, {keepSpace, link}: Surroundings): readonly HtmlBlock[] {
  const {name: tag, attribs: attributes, children} = element
  if (tag === 'a') return buildBlocks(children, {keepSpace, link: element})
  const inner = buildBlocks(children, {keepSpace: keepSpace || tag === 'pre', link})
  const block = {tag, attributes, children: inner}
  return tag === 'img' ? [{tag: 'images', attributes: {}, children: [block]}] : [block]
}

/** Merges consecutive `images` blocks into one. */
function mergeImages(blocks: readonly HtmlBlock[]): readonly HtmlBlock[] {
  const merged: HtmlBlock[] = []
  for (const block of blocks) {
    const previous = merged.at(-1)
    if (isImages(block) && previous && isImages(previous)) {
      merged[merged.length - 1] = {...previous, children: [...previous.children, ...block.children]}
    } else {
      merged.push(block)
    }
  }
  return merged
}

const isImages = (block: HtmlBlock): block is HtmlElement => 'tag' in block && block.tag === 'images'
