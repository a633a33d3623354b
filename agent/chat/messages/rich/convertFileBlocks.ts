import {type ChildNode, type Element, isTag} from 'domhandler'

/**
 * Turns the file blocks of an answer into `filecomponent` elements. Stops at the first malformed block, leaving it and
 * all others after it as they are.
 */
export const convertFileBlocks = (nodes: readonly ChildNode[], html: string): boolean =>
  nodes.every(node => {
    if (!isTag(node)) return true
    if (node.name !== 'div' || !/^\s*ai-chatRoom__file/i.test(node.attribs.class ?? ''))
      return convertFileBlocks(node.children, html)
    const attribs = isClosed(node, html) && parseFileUrl(node.attribs['data-url'])
    if (attribs) Object.assign(node, {name: 'filecomponent', attribs, children: []})
    return Boolean(attribs)
  })

/** Whether an element has its closing tag. Without it, the element would contain the rest of the answer. */
const isClosed = ({endIndex}: Element, html: string) => /<\/div$/i.test(html.slice(0, endIndex ?? 0))

function parseFileUrl(address = '') {
  const filename = /[?&]fileName=([^&]+)/.exec(address)?.[1] ?? ''
  try {
    const type = /\.([^.]*)$/.exec(decodeURIComponent(filename))?.[1]?.toLowerCase()
    return address && {type, filename, 'data-url': address}
  } catch {
    return undefined
  }
}
