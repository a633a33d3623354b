import {mediaAddress} from './mediaAddress'

const fileBlock = /<div\s+class\s*=\s*["']?ai-chatRoom__file[^>]*>/i

/** Makes elements of their own of the file blocks and emoji in an answer's HTML: `filecomponent` and `emoji`. */
export const complierHtml = (html: string, host = ''): string => withEmoji(withFiles(html, host))

function withFiles(html: string, host: string): string {
  const opening = fileBlock.exec(html)
  if (!opening) return html
  const start = opening.index + opening[0].length
  const end = endOfDiv(html, start)
  const file = fileElement(attributeOf(opening[0], 'data-url'), host)
  // A broken block stays as it is, and so does what follows it.
  if (!file || end < 0) return html
  return html.slice(0, opening.index) + file + withFiles(html.slice(end), host)
}

/** Behind the closing tag that belongs to a `div` whose opening tag ends at `from`; -1 without one. */
function endOfDiv(html: string, from: number): number {
  const tags = /<div|<\/div>/gi
  tags.lastIndex = from
  let depth = 1
  for (let tag = tags.exec(html); tag; tag = tags.exec(html)) {
    depth += tag[0].startsWith('</') ? -1 : 1
    if (depth === 0) return tags.lastIndex
  }
  return -1
}

function fileElement(written: string | undefined, host: string): string | undefined {
  if (!written) return undefined
  const address = written.replaceAll('&amp;', '&')
  const [, query = ''] = /\?(.*)/s.exec(address) ?? []
  const fileName = /(?:^|&)fileName=([^&]+)/.exec(query)?.[1] ?? ''
  try {
    const type = /\.([^.]*)$/.exec(decodeURIComponent(fileName))?.[1]?.toLowerCase()
    return `<filecomponent${write({type, fileName, 'data-url': mediaAddress(address, host)})}></filecomponent>`
  } catch {
    return undefined
  }
}

const emojiClass = String.raw`\sclass\s*=\s*(?:"[^"<>]*emoji[^"<>]*"|'[^'<>]*emoji[^'<>]*')`
const emojiWithText = new RegExp(String.raw`<([a-z][\w-]*)(?=[^<>]*${emojiClass})([^<>]*)>(.*?)</\1>`, 'gi')
const emojiAlone = new RegExp(`<[a-z][\\w-]*(?=[^<>]*${emojiClass})([^<>]*)>`, 'gi')
const emojiPicture = /<img(?=[^<>]*\ssrc\s*=\s*(?:"[^"<>]*\/emoji\/|'[^'<>]*\/emoji\/))([^<>]*)>/gi

const withEmoji = (html: string) =>
  html
    .replace(emojiWithText, (_all, _tag, attributes, content) => emojiElement(attributes, content))
    .replace(emojiAlone, (_all, attributes) => emojiElement(attributes))
    .replace(emojiPicture, (tag, attributes) => (tag.includes('/emoji/') ? emojiElement(attributes) : tag))

const emojiElement = (attributes: string, content = '') => {
  const kept = ['src', 'alt', 'title', 'style'].map(name => [name, attributeOf(attributes, name)])
  return `<emoji${write(Object.fromEntries(kept))}>${content}</emoji>`
}

const attributeOf = (tag: string, name: string): string | undefined => {
  const [, double, single] = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)')`, 'i').exec(tag) ?? []
  return double ?? single
}

const write = (attributes: Record<string, string | undefined>) =>
  Object.entries(attributes)
    .map(([name, value]) => (value ? ` ${name}="${value.replaceAll('"', '&quot;')}"` : ''))
    .join('')
