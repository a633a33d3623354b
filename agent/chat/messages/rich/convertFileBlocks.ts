import {type ChildNode, type Element, isTag} from 'domhandler'

/**
 * Turns the file blocks of an answer into `filecomponent` elements. Stops at the first malformed block and returns
 * false, leaving this block and all others after it as they are.
 */
export function convertFileBlocks(nodes: readonly ChildNode[], html: string): boolean {
  for (const node of nodes) {
    if (!isTag(node)) continue
    const isConverted = isFileBlock(node) ? convertFileBlock(node, html) : convertFileBlocks(node.children, html)
    if (!isConverted) return false
  }
  return true
}

const isFileBlock = ({name, attribs}: Element) => name === 'div' && /^\s*ai-chatRoom__file/i.test(attribs.class ?? '')

/** Returns false if the block is malformed. */
function convertFileBlock(block: Element, html: string): boolean {
  if (!isClosed(block, html)) return false
  const attribs = parseFileUrl(block.attribs['data-url'])
  if (!attribs) return false
  Object.assign(block, {name: 'filecomponent', attribs, children: []})
  return true
}

/** Whether an element has its closing tag. Without it, the element would contain the rest of the answer. */
function isClosed({endIndex}: Element, html: string): boolean {
  // `endIndex` is the position of the element's last character, which is the ">" of the closing tag.
  const htmlBeforeLastCharacter = html.slice(0, endIndex ?? 0)
  return /<\/div$/i.test(htmlBeforeLastCharacter)
}

/** Returns the attributes of a `filecomponent`, or undefined if the URL is missing or its file name can't be decoded. */
function parseFileUrl(url: string | undefined) {
  if (!url) return undefined
  const filename = /[?&]fileName=([^&]+)/.exec(url)?.[1] ?? ''
  try {
    const extension = /\.([^.]*)$/.exec(decodeURIComponent(filename))?.[1]
    return {type: extension?.toLowerCase(), filename, 'data-url': url}
  } catch {
    return undefined
  }
}
